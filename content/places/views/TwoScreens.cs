/*
 * Builds a row of framed screens on posts, one for each eye handed in, and lets their cameras work
 * only while the main camera is near. Put gives each eye a camera that draws into a texture, and
 * hangs that texture on a screen. The first camera goes to looks, whose effect system the key
 * changes; the others are tied to it through its list. Afterwards OnFrame only switches the
 * cameras.
 */
namespace HollowHunt;

/// <summary>Screens that show the same from two sides, as long as somebody is near enough to look at them.</summary>
public class TwoScreens : Behaviour
{
    /// <summary>Metres.</summary>
    const float Seen = 9;

    static readonly Vector2 size = new(1.2f, .8f);

    public Camera[] eyes = [];

    /// <param name="eyes">Places to look from.</param>
    /// <param name="looks">Through what they show it; the key before them changes that.</param>
    public static void Put(Site at, SceneObject[] eyes, Func<SceneObject, Camera, cameraEffectSystem> looks)
    {
        TwoScreens own = new()
        {
            eyes = [.. eyes.Select(static _ => new Camera { FieldOfView = 40, Near = .1f, Far = 40, Target = new(384, 256), Order = -6 })]
        };
        for (int i = 0; i < eyes.Length; i++)
        {
            eyes[i].Add(own.eyes[i]);
            own.eyes[i].Enabled = false;
            // Centres the row on the site: two screens stand at -.68 and .68, a single one at 0.
            float x = (i - (eyes.Length - 1) / 2f) * (size.X + .16f);
            at.Box(Stuffs.Dark, new(x, 1.62f, .04f), new(size.X + .1f, size.Y + .1f, .06f));
            at.Tube(Stuffs.Iron, new(x, 0, .09f), new(x, 1.7f, .09f), .035f, sides: 8).Solid(new(x, 1, .06f), new(.3f, 2, .1f), Ground.Metal);
            var half = new Vector3(size / 2, 0);
            Vector3 corner = new(half.X, -half.Y, 0);
            at.Put(new("Screen")
            {
                Position = new(x, 1.62f, .005f), Parts = [new MeshRenderer
                {
                    // Corners run lower left, upper left, upper right, lower right. The sheet at z
                    // .005 lies just before the box, whose face is at .01.
                    Mesh = new MeshBuilder().Quad(-half, -corner, half, corner).Build("Screen"), CastsShadows = false,
                    Material = new(Shader.Unlit) { Texture = own.eyes[i].Target }
                }]
            });
        }
        SceneObject holder = new("Looks of the screens") { own };
        // Needs at least one eye; an empty array fails here at the index.
        var all = looks(holder, own.eyes[0]);
        all.renderExtraCameras = true;
        foreach (var other in eyes[1..])
        {
            extraCameraEffectSystem same = new() { maincameraEffectSystem = all, mainCamera = other.Get<Camera>(), Enabled = false };
            other.Add(same);
            all.extraCameraEffectSystemList.Add(same);
        }
        at.Put(holder);
        at.Device("Screens", "Another look", null, null, all.inputSetNextCameraEffect, isRead: true);
    }

    protected override void OnFrame()
    {
        // With no main camera the pattern fails, and the eyes are switched off as well.
        bool isNear = Camera.Main is { } seer && Vector3.Distance(seer.Transform.Position, Transform.Position) < Seen;
        foreach (var eye in eyes) eye.Enabled = isNear;
    }
}
