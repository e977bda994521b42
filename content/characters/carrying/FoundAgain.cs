namespace HollowHunt;

/// <summary>What somebody can't do without lies where it lay at first, once it has been for a while where nobody gets to it.</summary>
public class FoundAgain : Behaviour
{
    /// <summary>Seconds: longer than any throw; and those between two looks.</summary>
    const float Patience = 4, Looks = .5f;

    /// <summary>Metres from the ground to the chest of whoever stands there, and from that to what his hands reach.</summary>
    const float Chest = 1, Reach = 1.4f;

    readonly NavPath way = new();
    Vector3 place;
    Quaternion turn;
    float looked, missed;

    // a loaded game moves it before it starts
    protected override void OnCreate() => (place, turn) = (Transform.Position, Transform.Rotation);

    protected override void OnFrame()
    {
        if (Time.Now < looked + Looks) return;

        looked = Time.Now;
        missed = IsKept || IsFound || IsInReach ? 0 : missed + Looks;
        if (missed < Patience) return;

        missed = 0;
        Transform.SetPose(place, turn);
        if (Get<Body>() is { } body) body.Velocity = body.AngularVelocity = default;
    }

    /// <summary>By hands, or by a slot.</summary>
    bool IsKept => Get<grabbedObjectState>() is { grabbed: true } || Get<Body>() is { IsKinematic: true };

    /// <summary>However the player got there, he could take it now.</summary>
    bool IsFound => Qorvel_Utils.findMainPlayerOnScene()?.Get<grabObjects>()?.isCurrentObjectToGrabFound(SceneObject) == true;

    /// <summary>Of whoever walks there from where it lay at first.</summary>
    bool IsInReach
    {
        get
        {
            if (!NavMesh.FindPath(place, Transform.Position, NavMesh.AllAreas, way)) return false;

            var chest = way.Corners[^1] + Vector3.UnitY * Chest;
            return Vector3.Distance(chest, Transform.Position) < Reach
                && (!Physics.Line(chest, Transform.Position, out var first, GameLayers.Built, triggers: false) || first.SceneObject == SceneObject);
        }
    }
}
