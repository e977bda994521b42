namespace Qorvel;

/// <summary>Somebody can take it up and put it down elsewhere: it stands up on whatever lies below, and stays there.</summary>
public partial class AITurret
{
    /// <summary>The tag of whatever is carried.</summary>
    const string Carried = "Untagged";

    /// <summary>Metres down to the ground on which it settles, and how fast it stands up.</summary>
    const float Below = 1.2f, StandsUp = 3;

    public Body mainRigidbody;
    /// <summary>What it settles on.</summary>
    public int layerForGravity;
    /// <summary>From its ground to its own place.</summary>
    public float heightOverGround = .5f;

    /// <summary>It looks for ground to settle on.</summary>
    [RunTime] public bool kinematicActive;

    bool isCarried;
    Routine turns;

    public void dropCharacter(bool state) => kinematicActive = state;

    void BeCarried()
    {
        if (mainRigidbody is not { } body) return;

        bool now = SceneObject.Tag == Carried && (isCarried || !body.IsKinematic);
        if (now != isCarried)
        {
            isCarried = now;
            kinematicActive = !now;
            if (now)
            {
                body.Locks |= Locks.Rotation;
                StartRoutine(ref turns, MoveTo(null, Upright(Vector3.Up)));
            }
            // whoever carried it has given back the stillness with which it stood
            else
            {
                body.Locks &= ~Locks.Rotation;
                body.IsKinematic = false;
                body.UseGravity = true;
            }
        }
        if (!kinematicActive || body.IsKinematic || Get<artificialObjectGravity>() is not null
            || !Physics.Ray(Transform.Position, Vector3.Down, out var ground, Below, layerForGravity, triggers: false)) return;

        (kinematicActive, body.IsKinematic) = (false, true);
        var upright = Upright(ground.Normal);
        StartRoutine(ref turns, MoveTo(ground.Point + upright.Up * heightOverGround, upright));
    }

    Quaternion Upright(Vector3 up) => Quaternion.Look(Vector3.Cross(Transform.Right, up), up);

    IEnumerator<Wait> MoveTo(Vector3? place, Quaternion upright)
    {
        var from = Transform.Rotation;
        for (float share = 0; share < 1;)
        {
            yield return Wait.Frame;
            share = MathF.Min(share + Time.FrameTime * StandsUp, 1);
            Transform.Rotation = Quaternion.Blend(from, upright, share);
            if (place is { } goal) Transform.Position = share < 1 ? Vector3.MoveTowards(Transform.Position, goal, share) : goal;
        }
    }
}
