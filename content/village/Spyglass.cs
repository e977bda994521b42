namespace HollowHunt;

/// <summary>On three legs, and turned to the one window on the hills that is lit. Whoever looks for long is looked at.</summary>
public class Spyglass : Behaviour
{
    /// <summary>Degrees that it shows.</summary>
    const float Narrow = 1.7f;

    /// <summary>Seconds until somebody up there feels it, until he has put out his light, and until he has forgotten it.</summary>
    const float Feels = 4.5f, Goes = 6.2f, Forgets = 40;

    static readonly Material brass = new() { Surface = SurfaceKind.Metal, Color = new(.75f, .55f, .22f), Metal = .8f, Shine = .6f };

    public SceneObject eyes, shutter;

    readonly setCameraFOVValue lens = new() { getMainPlayerCameraOnScene = true, FOVClampValue = new(1, 179) };
    float usual, since, opens;
    bool looks;

    /// <param name="window">Looks at whoever looks at it.</param>
    public static void Put(Site site, Vector3 at, Site window)
    {
        const float high = 1.45f;
        var way = window.Origin - site.Origin - at - new Vector3(0, high, 0);
        float yaw = MathF.Atan2(way.X, way.Z) * Maths.Degrees, pitch = -MathF.Atan2(way.Y, new Vector2(way.X, way.Z).Length()) * Maths.Degrees;
        var stand = site.At(at).Turned(yaw);
        for (int i = 0; i < 3; i++) stand.Turned(i * 120).Rod(Stuffs.Oak, new(0, 0, .34f), new(0, high - .08f, .02f), .035f);
        stand.At(0, high, 0).Turned(pitch: pitch).Tube(brass, new(0, 0, -.3f), new(0, 0, .1f), .035f, sides: 12)
            .Tube(brass, new(0, 0, .08f), new(0, 0, .5f), .05f, sides: 14).Tube(Stuffs.Dark, new(0, 0, .5f), new(0, 0, .505f), .043f, sides: 14);

        // whoever lives up there sits at his window
        // apart, since from so far away what lies close together can't be told apart
        var sill = site.At(window.Origin - site.Origin).Turned(yaw + 180).Turned(pitch: -pitch).At(0, 0, .6f);
        sill.Ball(Stuffs.Dark, new(.08f, .08f, 0), new(.21f, .27f, .05f), 12).Ball(Stuffs.Dark, new(.08f, -.32f, 0), new(.56f, .56f, .05f), 12);
        Site gaze = new(), dark = new();
        foreach (int side in (int[])[-1, 1]) gaze.Ball(Stuffs.Glow(new Color(3, 2.6f, 1.4f)), new(.08f + side * .05f, .1f, .5f), new(.04f, .03f, .03f), 8);
        dark.Box(Stuffs.Dark, new(0, 0, .9f), new(1, 1.2f, .05f));
        Spyglass own = new() { eyes = sill.Put(new("Looks back") { gaze.Finish() }), shutter = sill.Put(new("Dark") { dark.Finish() }) };
        own.eyes.Active = own.shutter.Active = false;

        // before the glass: a tube before one's eye is dark
        SceneObject eyepiece = new("Eyepiece") { Position = Vector3.Transform(new(0, 0, .75f), Quaternion.Euler(pitch, 0, 0)) + new Vector3(0, high, 0),
            Angles = new(pitch, 0, 0) };
        stand.Put(eyepiece);
        var prompt = Usable.Prompt("Spyglass", "Look through it", "Look away");
        electronicDevice device = new() { useMoveCameraToDevice = true, functionToUseDevice = { own.Look } };
        device.TellsWayBack(prompt);
        stand.Put(new("Spyglass")
        {
            Position = new(0, high, 0), Tag = Usable.Tag, Layer = GameLayers.Usable, Parts =
            [
                own, new BoxCollider { IsTrigger = true, Size = new(1.6f, 1, 1.6f) }, prompt, device,
                new moveCameraToDevice
                {
                    cameraPosition = eyepiece, unlockCursor = false, ignoreFBAActiveIfDisablePlayerMesh = true, disableAllDynamicUIElements = false,
                    disableSecondaryPlayerHUD = false, disableInteractionTouchButtonOnUsingDevice = false
                }
            ]
        });
    }

    protected override void OnCreate() => SceneObject.Add(lens);

    public void Look()
    {
        looks = !looks;
        since = Time.Now;
        if (!looks) lens.setCameraFOV(usual);
        else usual = Qorvel_Utils.findMainPlayerCameraOnScene().getMainCamera().FieldOfView;
    }

    protected override void OnFrame()
    {
        float time = Time.Now - since;
        // his eye has to get there first
        if (looks && time > .7f) lens.setCameraFOV(float.Lerp(usual, Narrow, Maths.SmoothStep(MathF.Min(1, (time - .7f) / .8f))));
        if (looks && time > Goes) opens = Time.Now + Forgets;
        shutter.Active = Time.Now < opens;
        eyes.Active = looks && !shutter.Active && time > Feels;
    }
}
