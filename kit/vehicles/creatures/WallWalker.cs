namespace Qorvel;

/// <summary>Walks on whatever lies nearest below its belly: up walls, over edges, along ceilings. It lets go to leap, and lands on whatever it meets.</summary>
/// <remarks>Its object stands where its feet are, its legs walk by themselves.</remarks>
public class WallWalker : spiderControllerInterface
{
    public Body mainRigidbody;
    /// <summary>What it can hold on to.</summary>
    public int layer;
    /// <summary>From its feet to its middle, in metres.</summary>
    public float height = .8f;

    // metres a second, and how much of it is gained in a second
    public float walkSpeed = 2.6f, runSpeed = 6.5f, acceleration = 14;
    /// <summary>Degrees a second.</summary>
    public float turnSpeed = 190;
    /// <summary>Metres a second upwards, and ahead on top of what it has.</summary>
    public float leapUp = 6, leapAhead = 2.5f;

    /// <summary>Its rider's view, which stands on the same ground.</summary>
    public Transform cameraTarget;

    public EventList eventOnLeap = new(), eventOnLand = new();

    /// <summary>It holds on to something.</summary>
    [RunTime] public bool holds;

    /// <summary>In heights: how far away it still holds on, and catches hold.</summary>
    const float Reach = 1.9f, Catches = 1.15f;

    /// <summary>Shares of the way in a second: to its height, to the slope of the ground, and the view after it.</summary>
    const float Sinks = 14, Tilts = 9, Rights = 3, ViewTilts = 4;

    /// <summary>Metres that one piece of ground may lie higher than the next.</summary>
    const float Level = .03f;

    /// <summary>Seconds for which whoever has leapt touches nothing.</summary>
    const float Leaps = .2f;

    readonly List<Hit> near = [];
    Vector3 normal = Vector3.UnitY, wish;
    bool sticks = true, wantsToLeap;
    float leapt = float.NegativeInfinity;

    Vector3 Middle => mainRigidbody.Position + mainRigidbody.Rotation.Up * height;

    public override void setGroundcheck(bool b)
    {
        if (sticks && !b && holds) wantsToLeap = true;
        sticks = b;
    }

    public override void walk(Vector3 direction) => wish = direction * walkSpeed;
    public override void run(Vector3 direction) => wish = direction * runSpeed;

    public override void turn(Vector3 goalForward)
    {
        if (mainRigidbody is null) return;

        var (turn, up) = (mainRigidbody.Rotation, mainRigidbody.Rotation.Up);
        var ahead = goalForward.OnPlane(up);
        if (ahead.Length() < .05f) return;

        float most = turnSpeed * Time.PhysicsStep;
        mainRigidbody.Rotation = Quaternion.Normalize(
            Quaternion.About(up, Math.Clamp(Vector3.SignedAngle(turn.Forward, ahead, up), -most, most)) * turn);
    }

    public override Vector3 getGroundNormal() => normal;
    public override Transform getCameraTarget() => cameraTarget;
    public override Vector3 getCamTargetPosition() => cameraTarget == null ? default : cameraTarget.Position;
    public override Quaternion getCamTargetRotation() => cameraTarget == null ? Quaternion.Identity : cameraTarget.Rotation;
    public override void setTargetPosition(Vector3 pos) => cameraTarget?.Position = pos;
    public override void setTargetRotation(Quaternion rot) => cameraTarget?.Rotation = rot;

    protected override void OnPhysicsStep()
    {
        if (mainRigidbody is null) return;

        if (wantsToLeap) Leap();
        var (nearest, distance) = Feel();
        bool held = holds;
        bool nears = held || Vector3.Dot(mainRigidbody.Velocity, nearest) < .1f;
        holds = sticks && Time.Now > leapt + Leaps && nears && distance < height * (held ? Reach : Catches);
        if (holds && !held) eventOnLand.Call();
        mainRigidbody.UseGravity = !holds;

        if (!holds) normal = Vector3.UnitY;
        Tilt(holds ? Tilts : Rights);
        if (holds) Go(nearest, distance);
    }

    protected override void OnFrame()
    {
        cameraTarget?.Rotation = Erect(cameraTarget.Rotation, Transform.Up, Maths.Approach(ViewTilts, Time.FrameTime));
    }

    /// <summary>What is near, the nearer the more: two walls of a corner share it.</summary>
    /// <returns>From the nearest place to its middle, and how far it is.</returns>
    (Vector3 Way, float Distance) Feel()
    {
        var (middle, reach) = (Middle, height * Reach);
        Physics.Nearest(middle, reach, near, layer, triggers: false);
        // one mesh has only one nearest place, and may have a wall ahead as well
        if (wish != default && Physics.Ray(middle, wish, out var wall, reach, layer, triggers: false)) near.Add(wall);

        for (int i = near.Count - 1; i >= 0; i--)
            if (near[i].Distance < .01f || near[i].Transform.IsBelow(Transform)) near.RemoveAt(i);
        var way = Vector3.UnitY;
        var least = float.PositiveInfinity;
        var place = middle;
        foreach (var hit in near)
            if (hit.Distance < least)
            {
                way = hit.Normal;
                least = hit.Distance;
                place = hit.Point;
            }
        Vector3 sum = default;
        foreach (var hit in near)
        {
            float weight = 1 - hit.Distance / reach;
            // ground made of several pieces is as level as one
            bool goesOn = MathF.Abs(Vector3.Dot(hit.Point - place, way)) < Level;
            sum += (goesOn ? way : hit.Normal) * (weight * weight);
        }
        if (sum.Length() > .001f) normal = sum.Normalized;
        return (way, least);
    }

    /// <summary>About its middle, so that it goes round edges and not through them.</summary>
    void Tilt(float speed)
    {
        var (middle, turn) = (Middle, Erect(mainRigidbody.Rotation, normal, Maths.Approach(speed, Time.PhysicsStep)));
        if (turn == mainRigidbody.Rotation) return;

        mainRigidbody.Rotation = turn;
        mainRigidbody.Position = middle - turn.Up * height;
    }

    /// <summary>A share of the way until it stands upright.</summary>
    static Quaternion Erect(Quaternion turn, Vector3 up, float share)
    {
        float angle = Vector3.Angle(turn.Up, up);
        if (angle < .05f) return turn;

        // whoever hangs upside down has no shortest way
        var about = Vector3.Cross(turn.Up, up) is var axis && axis.Length() > .01f ? axis.Normalized : turn.Right;
        return Quaternion.Normalize(Quaternion.About(about, angle * share) * turn);
    }

    void Go(Vector3 way, float distance)
    {
        var speed = mainRigidbody.Velocity;
        var along = Vector3.MoveTowards(speed.OnPlane(way), wish.OnPlane(way), acceleration * Time.PhysicsStep);
        mainRigidbody.Velocity = along + way * ((height - distance) * Sinks);
    }

    void Leap()
    {
        wantsToLeap = false;
        (holds, leapt) = (false, Time.Now);
        var up = mainRigidbody.Rotation.Up;
        // off a ceiling it drops
        mainRigidbody.Velocity += up * (up.Y < -.5f ? leapUp * .3f : leapUp) + wish.Normalized * leapAhead;
        eventOnLeap.Call();
    }
}
