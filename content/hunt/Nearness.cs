namespace HollowHunt;

/// <summary>A little light on whoever is upon one: it stands in its own shadow there, and in the last half second there would be nothing to see.</summary>
public class Nearness : Behaviour
{
    /// <summary>Metres from the player within which the light begins.</summary>
    const float Begins = 2.6f;

    /// <summary>Metres from the player at which the light is at its brightest.</summary>
    const float Upon = 1;

    const float Brightest = .8f;

    static readonly Vector3 before = new(0, 1.15f, .85f);

    readonly Light lamp = new() { Color = new(1, .9f, .78f), Range = 1.9f, Enabled = false };
    Mind mind;
    Body body;

    protected override void OnCreate() => SceneObject.Add(new SceneObject("Nearness") { Position = before, Parts = [lamp] });

    protected override void OnStart() => (mind, body) = (Get<Mind>(), Get<Body>());

    protected override void OnFrame()
    {
        lamp.Intensity = Brightest * Maths.Share(Begins, Upon, mind.Distance);
        // a face that is being shown has a lamp of its own, and shadows in it; there is one behind the slits of a locker, too
        lamp.Enabled = lamp.Intensity > 0 && !body.IsKinematic && mind.Now is not LooksInside;
    }
}
