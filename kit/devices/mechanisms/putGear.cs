namespace Qorvel;

/// <summary>A slot for a gear: takes it out of the hands, turns it, and draws it into its seat.</summary>
public class putGear : Behaviour
{
    /// <summary>Seconds that the gear is turned for, and metres a second on its way.</summary>
    const float Turning = 1, Speed = 5;

    /// <summary>Over the seat, and the seat itself.</summary>
    public SceneObject initPos, finalPos;
    /// <summary>Carries the gear from now on.</summary>
    public SceneObject parent;
    public EventList eventOnGearPlaced = new();

    /// <summary>The gear is on its way; it has passed the place over the seat.</summary>
    [RunTime] public bool disposed, engaged;
    [RunTime] public SceneObject gear;

    float turned;

    protected override void OnTriggerEnter(Collider other)
    {
        if (!Enabled || other.Get<rotatoryGear>() is null) return;

        gear = other.SceneObject;
        disposed = engaged = false;
        checkToDropObjectOnRail();
        // nobody takes it out again
        gear.Tag = "Untagged";
        gear.Get<Body>()?.Destroy();
        if (parent != null) gear.Transform.SetParent(parent.Transform);
        eventOnGearPlaced.Call();
        turned = 0;
    }

    protected override void OnFrame()
    {
        if (gear == null) return;
        if (!disposed)
        {
            turned += Time.FrameTime;
            gear.Transform.Rotation = Quaternion.Blend(gear.Transform.Rotation, finalPos.Transform.Rotation, turned);
            disposed = turned >= Turning;
            return;
        }

        var goal = (engaged ? finalPos : initPos).Transform.Position;
        gear.Transform.Position = Vector3.MoveTowards(gear.Transform.Position, goal, Speed * Time.FrameTime);
        if (!gear.Transform.Position.Same(goal)) return;

        engaged = !engaged;
        if (!engaged) Enabled = false;
    }

    public void checkToDropObjectOnRail() => Qorvel_Utils.checkDropObject(gear);
}
