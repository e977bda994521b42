/*
 * Draws a set into a picture, far from the running scene. Callers put the set into a scene first,
 * then hand it over: the camera is hung into it, drawn twice, read back, and the whole set is
 * destroyed, so none of it can be used afterwards. The portrait of a thing builds its own set,
 * measures the turned thing, and places lamps and camera by that measure before it goes the same
 * way.
 */
namespace HollowHunt;

/// <summary>Where pictures are taken while the game goes on elsewhere.</summary>
static class Studio
{
    /// <summary>Far below everything else.</summary>
    public static readonly Vector3 Place = new(0, -900, 0);

    /// <summary>Looks at a set once, and takes it down.</summary>
    public static Picture Take(SceneObject set, RenderTexture film, Vector3 from, Vector3 to, Camera camera)
    {
        camera.Target = film;
        camera.Enabled = false;
        SceneObject eye = new("Camera") { camera, new ScreenEffects { Vignette = 0 } };
        set.Add(eye);
        eye.Transform.SetPose(from, Quaternion.Look(to - from));

        // other moons shine everywhere
        List<(Light Light, float Before)> moons = [];
        // Intensities are remembered here because these lights belong to the running scene and get
        // them back after the second drawing.
        foreach (var light in Drawing.Lights)
            if (light.Kind == LightKind.Directional && !light.Transform.IsBelow(set.Transform)) moons.Add((light, light.Intensity));
        foreach (var (moon, _) in moons) moon.Intensity = 0;
        camera.Draw();
        // wet floors mirror what was drawn before
        camera.Draw();
        foreach (var (moon, before) in moons) moon.Intensity = before;

        var picture = film.Read();
        set.DestroyNow();
        return picture;
    }

    /// <summary>A thing on a clear ground, filling the picture.</summary>
    public static Picture Portrait(Thing thing, int size = 256)
    {
        const float view = 16;
        var shown = thing.Make();
        SceneObject set = new("Studio")
        {
            Position = Place,
            Parts = [new Atmosphere
            {
                FogDensity = 0, AmbientAbove = new(.62f, .66f, .72f), AmbientAround = new(.5f, .52f, .55f), AmbientBelow = new(.34f, .32f, .3f),
                EyeRange = 1, Exposure = .62f
            },
                shown],
        };
        Scenes.Current.Add(set);
        // Turned before it is measured, since the box below follows the axes the camera looks
        // along.
        shown.Transform.LocalRotation = Quaternion.Euler(0, 0, thing.Portrait.Z) * Quaternion.Euler(thing.Portrait.X, thing.Portrait.Y, 0).Inverted;

        // The first corner starts the box; growing it from the default would always include the
        // set's origin.
        Box seen = default;
        bool any = false;
        foreach (var piece in shown.GetAllBelow<MeshRenderer>())
            foreach (var corner in piece.Meshes[0].Positions)
            {
                var at = piece.Transform.ToWorldPoint(corner) - Place;
                seen = any ? seen.With(at) : new(at, at);
                any = true;
            }

        // Half the larger side plus 6%, fitted at the thing's front, hence half its depth on top.
        // A size of 1 × .5 × .4 gives half = .53 and far ≈ 3.77 + .2 = 3.97.
        float half = MathF.Max(seen.Size.X, seen.Size.Y) / 2 * 1.06f, far = half / MathF.Tan(view / 2 * Maths.Radians) + seen.Size.Z / 2;
        Lamp(new(-1.2f, 1.6f, -2), new(1, .95f, .87f), 2.2f);
        Lamp(new(2, 1.2f, 1.4f), new(.7f, .82f, 1), 2.6f);
        var middle = Place + seen.Center;
        return Take(set, new(size, size), middle - new Vector3(0, 0, far), middle,
            new() { FieldOfView = view, Near = far * .2f, Backdrop = Backdrop.Color, BackdropColor = Color.Clear });

        // Distance grows with the thing, so strength grows with its square.
        void Lamp(Vector3 at, Color color, float strength) =>
            set.Add(new SceneObject("Lamp")
            {
                Position = seen.Center + at * half, Parts = [new Light { Color = color, Intensity = strength * (1 + half * half * 7), Range = half * 12 + 2 }]
            });
    }
}
