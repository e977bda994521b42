namespace HollowHunt;

/// <summary>A curtain, a chain, a flower: it sways after whoever passes, and whoever looks for somebody and sees that goes there.</summary>
public sealed class Sways : Behaviour
{
    /// <summary>Degrees for each metre a second of who brushes past, the most, and how soon it swings back and comes to rest.</summary>
    const float Gives = 9, Most = 38, Returns = 11, Rests = 1.1f;

    /// <summary>Metres a second of somebody who moves it much enough to be noticed, metres from which that is seen, and seconds until it is again.</summary>
    const float Betrays = 1.5f, Seen = 15, Again = 6;

    /// <summary>Below this nobody sees it move.</summary>
    const float Still = .05f;

    public Vector3 middle;
    public float reach;

    /// <summary>Degrees about its own axes, and by how many those change in a second.</summary>
    Vector2 leans, swings;
    Quaternion rests;
    float tellsAgain;

    protected override void OnStart() => rests = Transform.LocalRotation;

    protected override void OnFrame()
    {
        var here = Transform.ToWorldPoint(middle);
        foreach (var one in playerController.All)
        {
            if (!one.SceneObject.ActiveInScene || Vector3.DistanceSquared((one.Transform.Position + Vector3.UnitY).WithY(here.Y), here) > reach * reach
                || MathF.Abs(one.Transform.Position.Y + 1 - here.Y) > 2 || one.Get<Body>() is not { } body) continue;

            var push = Vector3.Transform(body.Velocity.WithY(0), Quaternion.Inverse(Transform.Parent?.Rotation ?? Quaternion.Identity));
            push = Vector3.Transform(push, Quaternion.Inverse(rests));
            // what hangs swings at its lower end, what stands at its upper one
            float side = middle.Y < 0 ? -1 : 1;
            swings += new Vector2(push.Z, -push.X) * (side * Gives * Returns * Time.FrameTime);
            if (one.Tag == Passers.Player && push.Length() > Betrays && Time.Now > tellsAgain) Tell(here);
        }
        if (leans.Length() < Still && swings.Length() < Still) return;

        swings -= (leans * Returns + swings * Rests) * Time.FrameTime;
        leans += swings * Time.FrameTime;
        if (leans.Length() > Most) leans *= Most / leans.Length();
        Transform.LocalRotation = rests * Quaternion.Euler(leans.X, 0, leans.Y);
    }

    void Tell(Vector3 here)
    {
        tellsAgain = Time.Now + Again;
        foreach (var hunter in SpawnManager.Instance?.monstersSpawned ?? [])
            if (hunter != null && hunter.Get<findObjectivesSystem>() is { } mind && !mind.isOnSpotted()
                && here - hunter.Transform.Position is var way && way.Length() < Seen && Vector3.Dot(way, hunter.Transform.Forward) > 0
                && !Physics.Line(mind.rayCastPosition.Position, here, GameLayers.Ground, triggers: false)) mind.checkNoisePosition(here, 1, true, -1);
    }
}
