/*
 * Checks that a walking player's hand rests on a wall beside him and lets go when it should. The
 * constructor builds the floor, the wall and a player with the HandsOnWalls capability, then runs
 * the scene so that the left hand already lies on the wall when a test begins. Each test steers
 * the player or the hand system and reads bone positions and hand weights back.
 */
namespace HollowHunt.Tests;

public class HandsOnWallsTests : SceneTest
{
    readonly playerController who;
    readonly handsOnSurfaceIKSystem hands;

    public HandsOnWallsTests()
    {
        Add(new("Floor") { Position = new(0, -.5f, 0), Parts = [new BoxCollider { Size = new(40, 1, 40) }] });
        Add(new("Wall") { Position = new(-.6f, 1, 4), Parts = [new BoxCollider { Size = new(.2f, 2, 8) }] });
        var player = Add(PlayerTemplate.Make(fromBehind: true, capabilities: [new HandsOnWalls()]));
        player.Transform.Position = new(0, 0, 1);
        (who, hands) = (player.GetBelow<playerController>(), player.GetBelow<handsOnSurfaceIKSystem>());
        Run(1.5f);
    }

    /// <summary>
    /// The wall is .2 thick around X -.6, so the face towards the player is at X -.5; a hand at
    /// -.45 gives .05.
    /// </summary>
    float FromWall(Bone hand) => MathF.Abs(who.animator.GetBone(hand).Position.X + .5f);

    [Fact]
    public void The_hand_beside_a_wall_lies_on_it_while_its_owner_passes_and_comes_back_behind_it()
    {
        Assert.InRange(FromWall(Bone.LeftHand), 0, .12f);
        Assert.True(FromWall(Bone.RightHand) > .5f);

        who.playerInput.overrideInputValues(0, .5f, true);
        RunUntil(() => who.Transform.Position.Z > 4);
        Assert.InRange(FromWall(Bone.LeftHand), 0, .12f);

        // The wall ends at Z 8, so past 10 no hand has anything left to touch.
        RunUntil(() => who.Transform.Position.Z > 10);
        Assert.All(hands.handsToSurfaceInfoList, hand => Assert.Equal(0, hand.currentHandWeight));
    }

    [Fact]
    public void Hands_that_are_needed_elsewhere_let_go_and_touch_again_afterwards()
    {
        hands.setSmoothBusyDisableActiveState(true);
        hands.setAdjustHandsPausedState(true);
        RunFrame();
        // After a single frame the weight is still at least half, because the hand fades out
        // instead of dropping at once.
        Assert.InRange(hands.handsToSurfaceInfoList[0].currentHandWeight, .5f, 1);
        Run(2);
        Assert.Equal(0, hands.handsToSurfaceInfoList[0].currentHandWeight);
        Assert.False(hands.smoothBusyDisableActive);

        hands.setAdjustHandsPausedState(false);
        Run(1);
        Assert.InRange(FromWall(Bone.LeftHand), 0, .12f);

        // what a hand touched before it was switched off is forgotten
        hands.setAdjustHandsToSurfacesEnabledState(false);
        // X 9 is out of reach of the wall: a hand that kept its old contact would be stretched far
        // from the body.
        who.Transform.Position = new(9, 0, 1);
        Run(.2f);
        hands.setAdjustHandsToSurfacesEnabledState(true);
        RunFrame();
        Assert.InRange(Vector3.Distance(who.animator.GetBone(Bone.LeftHand).Position, who.Transform.Position + new Vector3(0, .8f, 0)), 0, .5f);
    }
}
