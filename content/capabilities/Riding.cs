/*
 * Lets the player ride beasts and call one with a whistle, and builds a corner with two of them,
 * hedges and a barn. The whistle key calls callCurrentMount on the AIMountManager made in Give,
 * whose event plays the sound from the player's lips.
 */
using static Qorvel.inputManager;

namespace HollowHunt;

/// <summary>Beasts carry him: over hedges, and up the walls of a barn. The one that he rode last comes when he whistles.</summary>
sealed class Riding : Capability
{
    const string Whistle = "Whistle for my mount";

    static readonly Material
        stone = new() { Surface = SurfaceKind.Bricks, Color = new(.5f, .45f, .38f), SecondColor = new(.36f, .32f, .27f), Size = 1.4f, Wear = .7f },
        planks = new() { Surface = SurfaceKind.Planks, Color = new(.36f, .24f, .15f), Wear = .6f },
        hedge = new() { Surface = SurfaceKind.Hedge, Color = new(.2f, .29f, .15f), Size = 1.2f };

    /// <summary>
    /// Two notes: the first rises from 1500 to 2190 Hz in .3 s, the second from 1450 to about 2360
    /// Hz. Between them the loudness falls to a tenth, which parts them.
    /// </summary>
    static readonly Sound whistle = new("whistle with two fingers", () =>
        Wave.Tone(.9f, t => t < .3f ? 1500 + 2300 * t : t < .42f ? 1300 : 1450 + 1900 * (t - .42f)).With(Wave.Noise(.9f, 5).Band(2400, 3), .12f)
            .Shape(t => t is > .3f and < .4f ? .1f : Cords.Hump(t, -.05f, 1)).Loud(-17).Samples);

    public override string Name => Mount.KeyPage;
    public override string Hint => "Ride over the hedges, and up the barn";

    public override While During => While.OnBack;

    /// <summary>
    /// The first three keys name no time of their own, unlike the whistle, which is for somebody on
    /// foot.
    /// </summary>
    public override KeyAction[] Keys =>
    [
        new(Mount.Leap, KeyCode.Space, joystickButtons.A), new(Mount.Gallop, KeyCode.LeftShift, joystickButtons.B),
        new(Mount.Attack, KeyCode.Mouse0, joystickButtons.RightTrigger),
        new(Whistle, KeyCode.RightAlt) { During = While.OnFoot, Pressed = static c => new() { c.SceneObject.Get<AIMountManager>().callCurrentMount } },
    ];

    public override void Give(playerComponentsManager character, SceneObject player)
    {
        // A child of the character, so the spot moves and turns with him, 4 m behind and a little
        // to the side.
        SceneObject beside = new("Place of his mount") { Position = new(-1.8f, 1.2f, -4) };
        character.SceneObject.Add(beside);
        SoundSource lips = new() { Sound = whistle, NearDistance = 4, FarDistance = 80 };
        character.SceneObject.Add(new SceneObject("Whistling") { Position = new(0, 1.6f, .1f), Parts = [lips] });
        character.Add(new AIMountManager
        {
            playerTransform = character.Transform, teleportAIMountTargetTransform = beside.Transform, layerToTeleportRaycast = Mount.Firm, raycastDistance = 4,
            eventOnCallAIMount = { lips.Play },
        });
    }

    public override Corner Corner => new(20, 26, static at =>
    {
        foreach (var (mount, x) in new[] { (Mount.Moorhound, -3.4f), (Mount.Harvestman, 3.6f) })
        {
            var beast = mount.Make();
            beast.Transform.SetPose(new(x, .05f, 3.4f), Quaternion.Euler(0, 180, 0));
            at.Put(beast);
        }
        // a barn without a door, on which one can ride anywhere
        const float wide = 8, high = 6, thick = .5f;
        var barn = at.At(4.5f, 0, 17);
        barn.Block(stone, new(0, high / 2, 0), new(wide, high, wide));
        // The roof is 3 m wider than the walls, so it juts out 1.5 m on each side as an overhang.
        barn.Block(planks, new(0, high + thick / 2, 0), new(wide + 3, thick, wide + 3), Ground.Wood);
        // Each hedge is .3 m taller than the last: .8, 1.1 and 1.4 m. Its middle rises by half as
        // much, which keeps its foot on the ground.
        for (int i = 0; i < 3; i++) at.Block(hedge, new(-5.5f, .4f + i * .15f, 9.5f + i * 5.5f), new(6, .8f + i * .3f, .5f), Ground.Grass);
    });
}
