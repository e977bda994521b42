/*
 * Draws six coloured houses with a camera that is switched off and told to draw once a frame, into
 * a texture shown on a canvas. The same colours lie above it as plain images, so that any
 * difference can be seen. The frame callback owns that camera: it sets projection and pose first
 * and draws last, or the picture would lag a frame behind.
 */
namespace HollowHunt;

/// <summary>
/// A camera that draws colours as they are given, when asked: a map that turns into a view of its houses. Above it the
/// same colours painted by hand.
/// </summary>
public static class TruePictures
{
    public static readonly SceneRecipe Recipe = new("True pictures", Build);

    public static readonly Color[] Colors = [new(.9f, .2f, .15f), new(.95f, .75f, .1f), new(.3f, .7f, .25f), new(.15f, .45f, .85f),
        new(.5f, .5f, .5f), new(.08f, .08f, .1f)];

    static IEnumerable<SceneObject> Build()
    {
        const float size = 5;
        Camera eye = new()
        {
            Enabled = false, TrueColors = true, Orthographic = true, OrthographicSize = size, Backdrop = Backdrop.Color, BackdropColor = new(.86f, .82f, .72f),
            Target = new(768, 512)
        };
        SceneObject camera = new("Map camera") { Position = new(0, 20, 0), Angles = new(90, 0, 0), Parts = [eye] };
        for (int i = 0; i < Colors.Length; i++)
        {
            Material paint = new(Shader.Unlit) { Color = Colors[i] };
            // The height is twice the y of the centre, so all houses stand on the ground: .8, 1.6
            // or 2.4 high.
            yield return new("House")
            {
                Position = new(-6 + i * 2.4f, .4f + i % 3 * .4f, i % 2 * 3.6f - 1.8f), Scale = new(2, .8f + i % 3 * .8f, 3),
                Parts = [new MeshRenderer { Mesh = Stage.Block, Material = paint }]
            };
        }
        camera.Add(new EachFrame((_, time) =>
        {
            // flat for two seconds, then in depth
            float share = Maths.SmoothStep((MathF.Sin(time * .7f - 1.5f) + .3f) * 1.5f);
            var flat = Camera.Flat(-size * eye.Aspect, size * eye.Aspect, -size, size, .3f, 60);
            var deep = Camera.Perspective(30, eye.Aspect, .3f, 60);
            // Blends the matrices number by number. Share is 0 for the flat map and 1 for full
            // depth, and one round takes about 9 seconds.
            eye.Projection = Matrix4x4.Lerp(flat, deep, share);
            // The camera draws back while still aiming at the middle. Forward serves as up, since
            // the usual up would lie along the view when looking straight down.
            camera.Transform.SetPose(new(0, 20, -12 * share), Quaternion.Look(new(0, -20, 12.01f * share + .001f), Vector3.Forward));
            eye.Draw();
        }));
        yield return camera;
        // Draws no layer at all, only a backdrop behind the canvas.
        yield return new("Eyes") { Tag = "MainCamera", Parts = [new Camera { LayerMask = 0, Backdrop = Backdrop.Color, BackdropColor = new(.1f, .1f, .12f) }] };
        yield return new("Canvas")
        {
            new Canvas { ReferenceSize = new(1280, 720) },
            new SceneObject("Map") { Pane.At(Align.Bottom, 0, 30, 840, 560), new Image { Texture = eye.Target } },
            Colors.Select((color, i) => new SceneObject("Swatch") { Pane.At(Align.Top, -350 + i * 140, 30, 140, 60), new Image { Color = color } }),
        };
    }
}
