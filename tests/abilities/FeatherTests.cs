/*
 * Measures three jumps with the key held down: a usual one, one under Feather and one after it has
 * worn off. The scene is put together by hand from ground, manager, factions and player, and the
 * powers must be taken up before the ability is used.
 */
namespace HollowHunt.Tests;

public class FeatherTests : SceneTest
{
    [Fact]
    public void A_jump_that_is_held_goes_higher_and_ends_softly_while_one_is_a_feather()
    {
        Capability[] all = Capability.With(new HollowHunt.Powers());
        // The box is 1 high and centred at -.5, so its top lies at 0 and the player's Y is his
        // height above the ground.
        Add(new("Ground") { Position = new(0, -.5f, 0), Parts = [new BoxCollider { Size = new(300, 1, 300) }] });
        Add(Controls.Manager(all));
        Add(new("Factions") { Factions.Make() });
        var who = Add(PlayerTemplate.Make(fromBehind: true, capabilities: all)).GetBelow<playerComponentsManager>();
        Run(1);
        // The call switches to and fro, so it is made only while the powers are not active.
        if (!who.mainOtherPowers.powersModeActive) who.SceneObject.Get<CastingHand>().TakeUpOrLayDown();
        Run(.3f);
        var (usual, soon) = Jump();
        who.mainPlayerAbilitiesSystem.setCurrentAbilityByName("Feather");
        Tap(KeyCode.Q);
        Run(1);
        var (high, late) = Jump();
        Run(18);
        var (again, _) = Jump();
        Assert.True(high > usual * 1.5f && high < 5 && late > soon * 1.8f && MathF.Abs(again - usual) < .1f, $"{usual} in {soon}, {high} in {late}, {again}");

        (float High, float Seconds) Jump()
        {
            float most = 0, passed = 0;
            Devices.Press(KeyCode.Space);
            // The first .3 seconds count even if he is on the ground, because he may not have left
            // it yet; after that landing ends the loop, or 9 seconds at the latest.
            do
            {
                RunFrame();
                passed += 1 / 60f;
                most = MathF.Max(most, who.Transform.Position.Y);
            }
            while (passed < .3f || !who.mainPlayerController.playerOnGround && passed < 9);
            Devices.Release(KeyCode.Space);
            Run(1);
            return (most, passed);
        }
    }
}
