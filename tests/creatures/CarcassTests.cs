/*
 * Knocks a beast over on a flat floor, checks that it lies low, still and near its place, then
 * lets it get up and compares its trunk with the height it had before.
 */
namespace HollowHunt.Tests;

public class CarcassTests : SceneTest
{
    [Fact]
    public void A_beast_drops_where_it_stands_lies_still_and_gets_up_again()
    {
        // One metre thick and centred at -.5, so its top is at height 0.
        Add(new("Floor") { Position = new(0, -.5f, 0), Parts = [new BoxCollider { Size = new(30, 1, 30) }] });
        var beast = Lurcher.Beast.Make();
        var ragdoll = Carcass.Give(beast, Lurcher.Beast);
        Add(beast);
        Run(.5f);
        var trunk = ragdoll.rootMotion;
        float stood = trunk.Position.Y;
        // Set before the push, or it might get up during the four seconds in which it has to lie
        // still.
        ragdoll.setCheckGetUpPausedState(true);
        ragdoll.pushCharacterWithoutForce();
        Run(4);
        Assert.True(trunk.Position.Y < stood * .6f, $"hangs at {trunk.Position.Y} m");
        Assert.True(ragdoll.getBodyRigidbodyList().TrueForAll(limb => limb.Velocity.Length() < .2f), "it trembles");
        Assert.True(trunk.Position.WithY(0).Length() < 1.2f);

        ragdoll.setCheckGetUpPausedState(false);
        RunUntil(() => ragdoll.currentState == ragdollActivator.ragdollState.animated, 8);
        Run(.5f);
        Assert.InRange(trunk.Position.Y, stood - .1f, stood + .1f);
        Assert.InRange(Vector3.Dot(beast.Transform.Up, trunk.Up), .9f, 1);
    }
}
