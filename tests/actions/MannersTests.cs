/*
 * Plays out meetings between a computer-led hunter and a survivor, from first sight to the kill
 * and the release after it. The constructor makes the two factions enemies and places the survivor
 * with his JumpScare; the monster exists but stays out of the scene until a test calls Come. Tests
 * then run time until the survivor is dead and look at the hunter's action, its animation and the
 * scare camera.
 */
namespace HollowHunt.Tests;

public class MannersTests : SceneTest
{
    readonly playerController player = new(), hunter;
    readonly SceneObject monster = HollowHunt.Hunter.Make(Pip.Creature);
    readonly JumpScare scare = new() { isJumpScareActive = true };

    public MannersTests()
    {
        var factions = Factions.Make();
        factions.factionList[1].relationWithFactions[0].relation = factionSystem.relationType.enemy;
        Add(new("Factions") { factions });
        playerCharactersManager players = new();
        Add(new("Players") { players });
        Hunter.AddGround();
        var survivor = PlayerTemplate.Make(player);
        player.SceneObject.Add(scare);
        Add(survivor);
        players.updatePlayersInfoOnTheLevel();
        hunter = monster.GetBelow<playerController>();
    }

    void Come(Vector3 from, float facing)
    {
        // The pose is set before the monster is added, so it enters the scene already in place.
        hunter.Transform.SetPose(from, Quaternion.Euler(0, facing, 0));
        Add(monster);
    }

    [Fact]
    public void A_hunter_turns_and_greets_whom_it_sees_from_afar_and_then_comes()
    {
        // Facing 150, it is 30 degrees off the way back to the player; the check below allows 12,
        // so it must have turned.
        Come(new(0, 0, 11), 150);
        RunUntil(() => hunter.animator.CurrentState().Id == Animator.Hash("Greet"), 8);
        Assert.InRange(Vector3.Angle(hunter.Transform.Forward, Vector3.Back), 0, 12);
        var place = hunter.Transform.Position;
        Run(1);
        Assert.InRange(Vector3.Distance(place, hunter.Transform.Position), 0, .5f);
        RunUntil(() => player.isDead, 8);
    }

    [Fact]
    public void Nobody_greets_a_back()
    {
        Come(new(0, 0, -11), 0);
        RunUntil(() =>
        {
            Assert.NotEqual(Actions.Greet, hunter.getCurrentActionName());
            return player.isDead;
        }, 12);
    }

    [Theory]
    [InlineData(5, 180)]
    [InlineData(-5, 0)]
    public void Whoever_dies_looks_at_his_killer_and_never_away_again(float from, float facing)
    {
        Come(new(0, 0, from), facing);
        RunUntil(() => player.isDead, 8);
        Run(.1f);
        Assert.InRange(AwayFromFace(), 0, 40);
        Run(.6f);
        Assert.InRange(AwayFromFace(), 0, 12);
    }

    float AwayFromFace()
    {
        // The face's middle is given relative to its bone, so the result follows the animated
        // head. Zero means the camera looks straight at it.
        var (eye, killer) = (scare.cameraEnemy.Transform, monster.GetBelow<FaceToFace>());
        return Vector3.Angle(eye.Forward, hunter.animator.GetBone(killer.Face.Bone).ToWorldPoint(killer.Face.Middle) - eye.Position);
    }

    [Fact]
    public void A_hunter_strikes_whom_it_reaches_holds_whom_it_has_killed_and_lets_go_for_another_chance()
    {
        Come(new(0, 0, 5), 180);
        // Min keeps the earliest moment a strike was seen. If none is, the difference below is
        // minus infinity and the range check fails.
        float strikes = float.PositiveInfinity;
        RunUntil(() =>
        {
            if (hunter.getCurrentActionName() == Actions.Strike) strikes = MathF.Min(strikes, Time.Now);
            return player.isDead;
        }, 8);
        // it comes at a walk, and its first blow lands
        Assert.InRange(Time.Now - strikes, .2f, .7f);
        Run(4);
        Assert.Equal((Actions.Kill, true), (hunter.getCurrentActionName(), scare.cameraEnemy.Enabled));
        Assert.Equal(Animator.Hash(Actions.Kill), hunter.animator.CurrentState().Id);

        scare.ResetCamera();
        Run(1);
        Assert.False(hunter.actionActive);
        Assert.NotEqual(Animator.Hash(Actions.Kill), hunter.animator.CurrentState().Id);
    }
}
