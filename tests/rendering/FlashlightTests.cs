/*
 * Tests the light that a flashlight's beam throws back from a wall. The room has a red wall ahead
 * and a green one behind; the lamp follows the eyes, so turning them changes the wall that is lit.
 * The light thrown back is found once and then watched as it changes colour, turns round and goes
 * out.
 */
namespace HollowHunt.Tests;

public class FlashlightTests : SceneTest
{
    static readonly Material red = new() { Surface = SurfaceKind.Plaster, Color = new(.8f, .1f, .1f) },
        green = new() { Surface = SurfaceKind.Tiles, Color = new(.1f, .7f, .2f) };

    [Fact]
    public void A_wall_in_the_beam_lights_the_room_in_its_own_colour_and_goes_dark_with_the_lamp()
    {
        Site site = new();
        site.Block(red, new(0, 1.5f, 3.1f), new(6, 3, .2f)).Block(green, new(0, 1.5f, -3.1f), new(6, 3, .2f));
        Add(new("Place") { site.Finish() });
        SceneObject eyes = new("Eyes") { Position = new(0, 1.6f, 0) };
        Flashlight hand = new() { View = eyes.Transform };
        Add(eyes);
        Add(new("Hand") { new SceneObject("Lamp") { hand, Flashlight.Lamp } });

        Run(1);
        // Exactly one light may exist beside the lamp itself.
        var back = Assert.Single(Drawing.Lights.ToArray(), light => light.SceneObject != hand.SceneObject);
        // The light sits close to the red wall, whose face is at z = 3, and shines back into the
        // room.
        Assert.True(back.Intensity > 0 && back.Color.R > back.Color.G * 3 && back.Transform.Forward.Z < -.9f && back.Transform.Position.Z > 2.5f);

        eyes.Transform.Rotation = Quaternion.Euler(0, 180, 0);
        Run(1);
        // The same light as before must have moved to the green wall.
        Assert.True(back.Color.G > back.Color.R * 3 && back.Transform.Forward.Z > .9f);

        hand.Toggle();
        RunFrame();
        Assert.False(back.Enabled);
    }
}
