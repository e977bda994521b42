/*
 * Checks how things float, sink, drift and leave the water, and how a camera below the surface
 * sees and hears. AddWater makes a pool with its calm surface at height 0, and Drop lets a box
 * fall into it with a mass worked out from its density. The tests then run long enough for the
 * movement to settle and compare heights and speeds with what the weight demands.
 */
namespace HollowHunt.Tests;

public class WaterTests : SceneTest
{
    static Water AddWater(Vector3 current = default, float waves = 0)
    {
        Water water = new() { Size = new(40, 6, 40), WaveHeight = waves, Current = current };
        // The trigger reaches from -6 to 1, one metre above the calm surface, so being inside it
        // does not yet mean being under water.
        Add(new("water") { water, new waterVolume(), new BoxCollider { IsTrigger = true, Center = new(0, -2.5f, 0), Size = new(40, 7, 40) } });
        return water;
    }

    static FloatingObject Drop(float density, Vector3 size, Vector3 at = default, Vector3 angles = default)
    {
        FloatingObject thing = new() { density = density };
        Add(new("thing")
        {
            Position = at with { Y = .5f }, Angles = angles,
            Parts = [new Body { Mass = 1000 * density * size.X * size.Y * size.Z }, new BoxCollider { Size = size }, thing]
        });
        return thing;
    }

    [Theory]
    [InlineData(.3f)]
    [InlineData(.75f)]
    public void What_is_lighter_than_water_floats_as_deep_as_its_weight_takes_it(float density)
    {
        AddWater();
        var box = Drop(density, Vector3.One);
        Run(12);
        // A cube with sides of 1 sinks in by its density, so its centre rests at .5 - density: .2
        // for .3 and -.25 for .75.
        Assert.InRange(box.Transform.Position.Y, .5f - density - .08f, .5f - density + .08f);
        Assert.True(box.isObjectOnWaterActive());
    }

    [Fact]
    public void What_is_heavier_sinks_and_a_plank_on_its_edge_lies_down()
    {
        AddWater();
        var stone = Drop(2, Vector3.One);
        var plank = Drop(.5f, new(3, .2f, 1), new(8, 0, 0), new(0, 0, 70));
        Run(12);
        Assert.True(stone.Transform.Position.Y < -3);
        // At 70 degrees its up starts with a Y of about .34; .95 leaves it within some 18 degrees
        // of lying flat.
        Assert.True(plank.Transform.Up.Y > .95f);
    }

    [Fact]
    public void What_comes_into_water_while_down_is_elsewhere_floats_there_once_it_is_below_again()
    {
        AddWater();
        var box = Drop(.5f, Vector3.One);
        // The box is inside the trigger from the start, so it meets the water while gravity pulls
        // along X. Only after the change back can buoyancy bring it to rest at height 0, with its
        // sideways speed gone.
        Physics.Gravity = new(4, 0, 0);
        Run(1);
        Physics.Gravity = Physics.Earth;
        Run(8);
        Assert.InRange(box.Transform.Position.Y, -.1f, .1f);
        Assert.InRange(box.mainRigidbody.Velocity.WithY(0).Length(), 0, .1f);
    }

    [Fact]
    public void A_stream_takes_things_along_until_the_water_is_gone()
    {
        var water = AddWater(new(1, 0, 0), .3f);
        var box = Drop(.5f, Vector3.One, new(-10, 0, 0));
        Run(10);
        // At about 1 a second it gets from -10 to the middle of the pool, which ends at 20. The
        // wide range leaves room for the swaying of the waves.
        Assert.InRange(box.mainRigidbody.Velocity.X, .6f, 1.4f);
        Assert.InRange(box.Transform.Position.Y - water.LevelAt(box.Transform.Position), -.3f, .3f);

        // A collider that is switched off sends no exit message, so the box has to lose its
        // buoyancy, its state and its drag without one.
        water.SceneObject.Active = false;
        Run(.5f);
        Assert.True(box.Transform.Position.Y < -.7f);
        Assert.False(box.isObjectOnWaterActive());
        Assert.Equal(0, box.mainRigidbody.Drag);
    }

    [Fact]
    public void Whoever_dips_in_sees_and_hears_the_world_through_water()
    {
        Add(new("air") { new Atmosphere { FogDensity = .01f } });
        var water = AddWater();
        SoundListener ears = new();
        var eye = Add(new("eye") { Position = new(0, 1, 0), Tag = "MainCamera", Parts = [new Camera(), ears] });
        RunFrame();
        // At height 1 the eye is level with the top of the trigger but above the surface, so
        // nothing may change yet.
        Assert.Equal((.01f, 0), (Atmosphere.Current.FogDensity, ears.Dullness));

        eye.Transform.Position = new(0, -1, 0);
        RunFrame();
        Assert.True(Atmosphere.Current.FogDensity > .1f && ears.Dullness > .5f);

        // The water goes while the eye is still below, and the fog must return to the .01 it had
        // before.
        water.SceneObject.DestroyNow();
        RunFrame();
        Assert.Equal((.01f, 0), (Atmosphere.Current.FogDensity, ears.Dullness));
    }
}
