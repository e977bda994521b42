namespace HollowHunt;

/// <summary>Turns its object to and fro, as somebody would who keeps a ship on her course; all of one ship together.</summary>
public sealed class Steered : Behaviour
{
    /// <summary>Degrees about each of the object's own axes when the helm is hard over.</summary>
    public Vector3 Most;

    Quaternion amidships;

    protected override void OnStart() => amidships = Transform.LocalRotation;

    protected override void OnFrame()
    {
        var turn = Most * (.7f * MathF.Sin(Time.Now * .31f) + .3f * MathF.Sin(Time.Now * 1.07f));
        Transform.LocalRotation = amidships * Quaternion.Euler(turn.X, turn.Y, turn.Z);
    }
}
