/*
 * Plays scenes in which companions follow the player, and checks how they respond to blows,
 * fights, doors, water and orders. Each test calls Begin first, which loads a scene and has Vera
 * join the player; the lookups for both work from then on. After that a test moves the characters,
 * lets game time run, and waits for an outcome within a limit of seconds.
 */
namespace HollowHunt.Tests;

/// <summary>What one does to companions without thinking, and what they make of it.</summary>
public class CompanionTests : SceneTest
{
    /// <summary>
    /// Looked up at each use and not kept, so the result belongs to the scene that is loaded at
    /// that moment.
    /// </summary>
    static SceneObject Player => Qorvel_Utils.findMainPlayerOnScene();
    static Companion Vera => Scenes.FindAll<Companion>().Find(static one => one.Name == "Vera");
    static float Apart => Vector3.Distance(Vera.Transform.Position, Player.Transform.Position);

    /// <summary>
    /// Load(0) goes by position, so this relies on the list holding nothing before the scene is
    /// added. The player is put two units in front of Vera before the joining, and the pauses let
    /// each step take effect.
    /// </summary>
    void Begin(SceneRecipe place)
    {
        Scenes.BuildList.Add(EveryScene.Complete(place));
        Scenes.Load(0);
        Run(1);
        Player.Transform.Position = Vera.Transform.Position + Vera.Transform.Forward * 2;
        Run(.5f);
        Vera.Join(Player);
        Run(1);
    }

    /// <summary>
    /// Each blow takes 5 and is followed by a second of play, the last one too, so the caller can
    /// check the outcome straight away.
    /// </summary>
    static void Hurt(SceneObject victim, SceneObject attacker, int times = 1)
    {
        for (int i = 0; i < times; i++, Run(1))
            applyDamage.Hurt(victim, new(5, Vector3.Forward, victim.Transform.Position + Vector3.Up, attacker, attacker));
    }

    [Fact]
    public void Stray_shots_are_forgiven_but_whoever_goes_on_has_to_win_him_over_again()
    {
        Begin(WalkTogether.Recipe);
        Hurt(Vera.SceneObject, Player, 2);
        Assert.Equal(Player, Vera.Leader);
        // The third blow in about three seconds is the one that ends it; the two before left the
        // leader as he was.
        Hurt(Vera.SceneObject, Player);
        Assert.Null(Vera.Leader);
        RunUntil(() => Apart > 8, 6);

        // Asked at once, Vera refuses. The same question has to work after a minute, so the pause
        // of 60 seconds is part of what is tested.
        Vera.Hear(Player);
        Vera.BeAsked();
        Assert.Null(Vera.Leader);
        Run(60);
        Vera.BeAsked();
        RunUntil(() => Apart < 3, 12);
        Assert.Equal(Player, Vera.Leader);
    }

    [Fact]
    public void He_turns_to_whoever_hurts_his_leader_and_leaves_the_fight_when_his_leader_takes_the_car()
    {
        Begin(WalkTogether.Recipe);
        Player.Transform.Position = new(-1.9f, 0, 14);
        RunUntil(() => Apart < 3, 10);
        var foe = Add(Fighter.Make(Fighter.Fists, isFriend: false, new(-2, 0, 26), 0)).GetBelow<Fighter>().SceneObject;
        // Keeps the fight from ending with the foe's death before the target is read and the car
        // is taken.
        foe.Get<health>().setInvincibleState(true);
        Run(.5f);
        Hurt(Player, foe);
        Assert.Equal(foe, Vera.Get<findObjectivesSystem>().targetToAttack);

        Player.Transform.SetPose(new(-1.9f, 0, 14), Quaternion.Euler(0, 90, 0));
        Run(.3f);
        Tap(KeyCode.E);
        RunUntil(() => Player.Get<playerController>().driving && Vera.Get<playerController>().driving, 15);
    }

    [Fact]
    public void A_door_that_is_shut_before_him_he_opens()
    {
        Begin(WalkTogether.Recipe);
        foreach (var door in Scenes.FindAll<doorSystem>())
        {
            Assert.True(door.isDoorClosed());
            // Distances are measured along the door's forward direction from the sill. Vera starts
            // at -1.5 and has to get beyond .5, so standing in the doorway does not count.
            Vector3 sill = door.Transform.Position.WithY(0), way = door.Transform.Forward;
            Player.Transform.Position = sill + way * 3;
            Vera.Get<AINavMesh>().placeAIOnNewPosition(sill - way * 1.5f);
            RunUntil(() => Vector3.Dot(Vera.Transform.Position - sill, way) > .5f, 8);
        }
    }

    [Fact]
    public void Whoever_falls_into_the_lake_is_soon_back_where_he_stood()
    {
        Begin(new("Shore", static () => Yard.Build(new Followers())));
        var dry = Vera.Transform.Position;
        // Told to wait, Vera has no leader to walk after, so the way back to the dry place cannot
        // come from following.
        Vera.Wait();
        Run(.5f);
        Vera.Transform.Position = new(0, -4, -45);
        Run(.5f);
        RunUntil(() => Vector3.Distance(dry, Vera.Transform.Position) < 1, 4);
    }

    [Fact]
    public void Told_to_he_runs_up_to_somebody_and_has_everybody_there_fly()
    {
        Begin(WalkTogether.Recipe);
        var milo = Scenes.FindAll<Companion>().Find(static one => one.Name == "Milo");
        Player.Transform.Position = milo.Transform.Position + milo.Transform.Forward * 2;
        Run(.5f);
        milo.Join(Player);
        // one axe doesn't fell two
        var foes = new[] { 0, 1.2f }.Select(aside => Add(Fighter.Make(Fighter.Fists, isFriend: false, milo.Transform.Position + new Vector3(6, 0, aside), 0))
            .GetBelow<Fighter>().SceneObject).ToList();
        // Invincible foes stay in the scene after the blow, so both can still be asked whether
        // they have fallen.
        foes.ForEach(static foe => foe.Get<health>().setInvincibleState(true));
        Run(.5f);
        // The order names the first foe alone. The second stands 1.2 to the side and must be
        // thrown down by the same burst.
        milo.Burst(foes[0].Transform);
        RunUntil(() => foes.TrueForAll(static foe => foe.Get<ragdollActivator>().isRagdollActive()), 10);
    }
}
