namespace HollowHunt.Tests;

/// <summary>Somebody of the AI who fights hand to hand.</summary>
public class FistMindTests : SceneTest
{
    readonly SceneObject prey;
    readonly closeCombatSystem hunter;

    public FistMindTests()
    {
        Hunter.AddGround();
        Hunter.AddFactions();
        var (whole, character) = AiTemplate.Make(Neighbour.Creature);
        character.Get<Animator>().Machine = Neighbour.Creature.AllStates;
        FistMind.Give(character);
        hunter = character.Get<closeCombatSystem>();
        Add(whole);
        prey = Hunter.AddPerson(new(0, 0, 4), Factions.Survivors);
        prey.Layer = GameLayers.Characters;
    }

    [Fact]
    public void It_comes_near_strikes_covers_itself_after_two_blows_and_stops_when_nobody_is_left()
    {
        var life = prey.Get<health>();
        (life.maxHealthAmount, life.healthAmount) = (1000, 1000);
        bool blocked = false, struck = false, stepped = false;
        for (float passed = 0; passed < 20; passed += 1 / 60f)
        {
            RunFrame();
            if (passed is > 8 and < 9 && (int)(passed * 60) % 30 == 0)
                applyDamage.Hurt(hunter.SceneObject, new(10, Vector3.Back, hunter.Transform.Position, prey) { Reaction = Fighting.ReactionTo(Blow.Fists[0]) });
            blocked |= hunter.blockActive;
            struck |= hunter.combatPlaying;
            stepped |= hunter.mainMatchPlayerToTargetSystem.movementActive;
        }
        Assert.True(struck);
        Assert.True(stepped);
        Assert.True(blocked);
        Assert.InRange(life.healthAmount, 0, 900);

        applyDamage.killCharacter(prey);
        Run(3);
        Assert.False(hunter.combatPlaying || hunter.blockActive);
        Assert.False(hunter.Get<playerController>().moveIputPaused);
    }

    [Fact]
    public void Whoever_was_struck_hard_covers_himself_before_he_strikes_again()
    {
        prey.Get<health>().setInvincibleStateDuration(60);
        int covered = 0;
        for (int i = 0; i < 6; i++)
        {
            RunUntil(() => hunter.combatPlaying, 12);
            RunUntil(() => !hunter.combatPlaying, 5);
            applyDamage.Hurt(hunter.SceneObject, new(18, Vector3.Back, hunter.Transform.Position, prey) { Reaction = Fighting.ReactionTo(Blow.Spear[0]) });
            RunUntil(() => hunter.blockActive || hunter.combatPlaying, 2);
            if (hunter.blockActive) covered++;
            hunter.Get<health>().getHealth(100);
        }
        Assert.Equal(6, covered);
    }

    [Fact]
    public void Whoever_crouches_before_him_is_hit_all_the_same()
    {
        RunUntil(() => hunter.combatPlaying, 12);
        prey.Get<playerController>().crouch();
        var life = prey.Get<health>();
        life.healthAmount = life.maxHealthAmount;
        int blows = 0;
        for (bool strikes = false; blows < 3 && life.healthAmount == life.maxHealthAmount; RunFrame())
        {
            if (hunter.combatPlaying && !strikes) blows++;
            strikes = hunter.combatPlaying;
        }
        Assert.InRange(blows, 1, 2);
    }
}
