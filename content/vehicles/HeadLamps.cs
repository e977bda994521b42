/*
 * Looks at the drive once a frame, decides whether the lamps burn and whether it brakes, and turns
 * that into a spot light and the glow of two materials. OnStart finds the materials and hangs the
 * light on the chassis, so drive and chassis must be set before it runs. Toggle changes only the
 * wish, on which the next OnFrame acts.
 */
namespace HollowHunt;

/// <summary>Lamps that burn while the motor runs and the driver wants them, and redder ones behind while it brakes.</summary>
public sealed class HeadLamps : Behaviour
{
    static readonly Color white = new(1, .93f, .78f), red = new(1, .06f, .03f);

    public vehicleController drive;
    /// <summary>Has the pieces "Headlamps" and "Rear lamps".</summary>
    public SceneObject chassis;

    [RunTime] public bool wanted = true;

    Light beam;
    Material front, rear;
    /// <summary>
    /// No brightness is -1, so the first Glow writes even when the lamps are to be dark.
    /// </summary>
    float shownFront = -1, shownRear = -1;

    protected override void OnStart()
    {
        (front, rear) = (Own("Headlamps"), Own("Rear lamps"));
        if (chassis.Transform.FindBelow("Headlamps")?.Get<MeshRenderer>()?.Mesh?.Bounds.Center is not { } middle) middle = new(0, .75f, 2);
        beam = new()
        {
            Kind = LightKind.Spot, Color = white, Intensity = 1.5f, Size = 6, Range = 34, Angle = 74, InnerAngle = 12, Haze = .0006f, Enabled = false
        };
        chassis.Add(new SceneObject("Beam") { Position = middle + new Vector3(0, 0, .15f), Angles = new(4, 0, 0), Parts = [beam] });
    }

    protected override void OnFrame()
    {
        bool burns = wanted && drive.isTurnedOn;
        // Backward input counts as braking, except on a wheeled vehicle that is already reversing.
        bool brakes = drive.driving && (drive.isBrakeActive() || drive.motorInput < 0 && drive is not wheeledVehicleController { reversing: true });
        beam.Enabled = burns;
        Glow(front, white, ref shownFront, burns ? 3 : 0);
        Glow(rear, red, ref shownRear, brakes ? 2.6f : burns ? .7f : 0);
    }

    public void Toggle()
    {
        wanted = !wanted;
        Sounds.PlayAt(Gestures.Switch, Transform.Position + Vector3.Up, 1, wanted ? 1.1f : .95f, 4);
    }

    Material Own(string piece) =>
        chassis.Transform.FindBelow(piece)?.Get<MeshRenderer>() is { } renderer && renderer.OwnMaterials is { Length: > 0 } own ? own[0] : null;

    static void Glow(Material lamp, Color color, ref float shown, float wanted)
    {
        // A chassis may lack the piece, and a material is written only when its brightness
        // changes.
        if (lamp == null || shown == wanted) return;

        shown = wanted;
        lamp.Glow = new(color.R * wanted, color.G * wanted, color.B * wanted);
    }
}
