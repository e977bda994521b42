namespace HollowHunt.Tests;

/// <summary>Opponents who lay hands on somebody.</summary>
public class GrapplerTests : SceneTest
{
    [Fact]
    public void Whoever_covers_himself_for_too_long_is_seized_and_thrown()
    {
        foreach (var part in Duel.Around([])) Add(part);
        Add(new("Ground") { Position = new(0, -.5f, 0), Parts = [new BoxCollider { Size = new(60, 1, 60) }] });
        playerController who = new();
        Add(PlayerTemplate.Make(who, fromBehind: true, new CloseCombat(), new TwoTogether()));
        SceneObject opponent = Fighter.Make(Fighter.Fists, isFriend: false, new(0, 0, 3), 180);
        opponent.GetBelow<Fighter>().seeks = true;
        Add(opponent);
        Run(.3f);
        var fists = who.SceneObject.Get<closeCombatSystem>();
        fists.setCurrentPlayerMode(true);
        who.SceneObject.Get<health>().healthAmount = 1000;
        Run(.3f);
        fists.inputSetBlockState(true);

        string seized = "";
        RunUntil(() =>
        {
            if (!fists.blockActive && !who.actionActive) fists.inputSetBlockState(true);
            if (who.SceneObject.Get<sharedActionSystem>() is { sharedActionActive: true } shared) seized = shared.currentSharedActionContent.Name;
            return seized != "";
        }, 40);
        Assert.Contains(Pairs.ThrowOver.Name, seized);
        RunUntil(() => who.ragdollCurrentlyActive, 3);
        Assert.True(who.ragdollCurrentlyActive);
        RunUntil(() => !who.ragdollCurrentlyActive && who.canMove, 8);
        Assert.True(who.canMove);
    }
}
