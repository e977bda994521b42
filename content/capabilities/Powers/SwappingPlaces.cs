/*
 * Sets up a power that exchanges the places of its user and a target, with a flash and a sound at
 * both ends. The lambda gives the character a changeObjectsPositionPower and hands it to a
 * Swapper, which asks it for the target and lets it do the exchange.
 */
namespace HollowHunt;

/// <summary>One stands where the other stood.</summary>
static class SwappingPlaces
{
    /// <summary>
    /// Stands above Flash because that initialiser reads it.
    /// </summary>
    static readonly Color teal = new(.2f, 1.7f, 1.5f);

    public static readonly Power Power = new("Change places", new Sigil().Arc(0, 0, .6f, 20, 160).Line((-.75f, .45f), (-.56f, .2f), (-.3f, .4f))
        .Arc(0, 0, .6f, 200, 340)
        .Line((.75f, -.45f), (.56f, -.2f), (.3f, -.4f)), static (character, power) =>
    {
        changeObjectsPositionPower change = new()
        {
            layer = Firearm.Targets, groundLayer = GameLayers.Ground, mainCameraTransform = character.mainPlayerCamera.lookTransform,
            playerTransform = character.SceneObject.Transform, playerCameraTransform = character.mainPlayerCamera.Transform,
        };
        character.Add(change);
        Reaching.Give(character, power, new Swapper { change = change }, teal, 20);
        power.fireRate = .6f;
    }) { Says = "You stand where the other stood" };

    internal static readonly SceneObject Flash = Glints.Flash("Teal flash", new(.3f, 1, .9f), Glints.Motes("Teal motes", teal * .6f, speed: 2.5f, rise: .25f),
        30);
    /// <summary>
    /// The tone jumps from 330 to 495 after .12 seconds, a fifth upwards.
    /// </summary>
    internal static readonly Sound Swapped = new("places changed", () => Wave.Tone(.7f, t => t < .12f ? 330 : 495).Shape(t =>
        MathF.Min(t * 40, 1) * MathF.Exp(-t * 6))
        .With(Wave.Noise(.7f, 201).Band(t => 3000 - 3800 * t, 2).Struck(.2f), .8f).With(Wave.Tone(.7f, 82).Struck(.2f), .8f, .1f).Loud(-19).Samples);
}

/// <summary>Shows whom one would change places with, and where both went.</summary>
public class Swapper : Reaching
{
    public changeObjectsPositionPower change;

    /// <summary>
    /// Gives null when nobody is found, which the ?. passes on.
    /// </summary>
    protected override SceneObject Target() => change.Target()?.SceneObject;

    protected override void Use(SceneObject target)
    {
        // Both places are noted before activatePower, since afterwards the transforms have moved.
        // Transform.Up lifts the effects from the feet to the body.
        var (mine, theirs) = (Transform.Position + Transform.Up, target.Transform.Position + Transform.Up);
        change.activatePower();
        foreach (var place in (Vector3[])[mine, theirs])
        {
            Effects.Show(SwappingPlaces.Flash, place, Vector3.UnitY);
            Sounds.PlayAt(SwappingPlaces.Swapped, place, nearDistance: 3);
        }
    }
}
