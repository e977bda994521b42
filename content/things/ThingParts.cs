namespace HollowHunt;

/// <summary>Where a made thing is held, and where shots, cases and attachments have their place. Null for what it hasn't.</summary>
public sealed class ThingParts : Behaviour
{
    public Transform Muzzle, Ejection, RightHand, LeftHand;
    /// <summary>Where the left hand holds what can also be fired with that one alone.</summary>
    public Transform LeftHandAlone;

    /// <summary>Where attachments of a kind go.</summary>
    public Transform Mount(string kind) => Transform.Find("Mount " + kind);
}

public static class NamedPieces
{
    /// <summary>A piece by the name that its page gave it. Whoever can do without asks <see cref="Transform.FindBelow"/>.</summary>
    public static Transform Piece(this Transform whole, string name)
    {
        var piece = whole.FindBelow(name);
        if (piece == null) Log.Warning($"WARNING: {whole.SceneObject.Name} has no piece called {name}");
        return piece;
    }
}
