/*
 * Shows a pair of arms that hold a gun in front of the camera while the gun moves between hip and
 * eye. Build hangs the gun on the eyes, makes the arms for the same eyes and gives them two marks
 * on the gun as targets for the hands. After that only the gun is moved, frame by frame, and the
 * marks go with it as its children.
 */
namespace HollowHunt;

/// <summary>What one sees of oneself with something in the hands: arms that reach for it wherever it is moved.</summary>
public static class ArmsAlone
{
    public static readonly SceneRecipe Recipe = new("Arms alone", Build);

    static readonly Material steel = new() { Surface = SurfaceKind.Metal, Color = new(.2f, .21f, .23f), Metal = .6f, Shine = .5f },
        wood = new() { Surface = SurfaceKind.Wood, Color = new(.4f, .26f, .15f), Size = .2f };

    static IEnumerable<SceneObject> Build()
    {
        foreach (var part in Stage.Day()) yield return part;
        // The middle is at half the height, 1.2 of 2.4, so the pillars stand on y 0; i % 2 sets
        // them in turn 7 and 8 away.
        for (int i = 0; i < 5; i++) yield return Stage.Part("Pillar", Stage.Floor, new(-4 + i * 2, 1.2f, 7 + i % 2), new(.5f, 2.4f, .5f));

        var eyes = Stage.Eyes(new(0, 1.6f, 0), new(4, 0, 0), 62);
        var gun = Gun();
        eyes.Add(gun);
        // The hands' targets are looked up by name, so "Grip" and "Fore end" must stay the same
        // here and in Gun.
        var arms = OwnArms.Make(Survivor.Creature, eyes.Transform);
        (arms.RightHand, arms.LeftHand) = (gun.Transform.Find("Grip"), gun.Transform.Find("Fore end"));
        gun.Add(new EachFrame(static (gun, time) =>
        {
            // from the hip to the eye and back
            float aimed = Maths.SmoothStep(MathF.Sin(time * 1.4f) * 1.5f + .5f);
            // The sway goes up and down twice for each swing sideways, which draws a small lying
            // eight of .003 each way.
            gun.Transform.LocalPosition = Vector3.Lerp(new(.07f, -.155f, .42f), new(0, -.075f, .48f), aimed)
                + new Vector3(MathF.Sin(time * 2), MathF.Sin(time * 4), 0) * .003f;
            gun.Transform.LocalRotation = Quaternion.Slerp(Quaternion.Euler(4, -8, 6), Quaternion.Identity, aimed);
        }));
        yield return eyes;
    }

    static SceneObject Gun()
    {
        var metal = new MeshBuilder().Cylinder(new(0, .03f, .03f), new(0, .03f, .2f), .009f).Cylinder(new(0, .012f, .045f), new(0, .012f, .19f), .006f)
            .Cylinder(new(0, .022f, -.02f), new(0, .022f, .03f), .021f).Box(new(0, .02f, -.035f), new(.018f, .05f, .035f))
            .Box(new(0, .044f, .19f), new(.003f, .012f, .012f)).Build("Barrel");
        // Rotation stands before translation, so the butt is tilted by .3 radians about its own
        // middle and then moved below the barrel.
        var butt = new MeshBuilder { At = Matrix4x4.CreateRotationX(.3f) * Matrix4x4.CreateTranslation(0, -.045f, -.06f) }
            .Box(default, new(.026f, .11f, .038f)).Build("Butt");
        return new("Gun")
        {
            new MeshRenderer { Mesh = metal, Material = steel, CastsShadows = false },
            new SceneObject("Wood") { new MeshRenderer { Mesh = butt, Material = wood, CastsShadows = false } },
            // where the wrists are when palms lie on it
            new SceneObject("Grip") { Position = new(.028f, -.055f, -.13f), Angles = Quaternion.Look(new(-.12f, .12f, 1), new(1, .2f, 0)).Angles },
            new SceneObject("Fore end") { Position = new(-.05f, -.095f, -.11f), Angles = Quaternion.Look(new(.35f, .3f, .9f), new(-1, -.35f, .2f)).Angles },
        };
    }
}
