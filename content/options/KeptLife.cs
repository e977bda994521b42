namespace HollowHunt;

/// <summary>Keeps the life that is being played. Whatever leads out of it asks this first; single games have none.</summary>
public abstract class KeptLife : Behaviour
{
    /// <summary>What whoever loses something is told.</summary>
    public static string Failure =>
        SoleOwner.BelongsToAnother ? "This game can't be saved while another Hollow Hunt is running."
        : gameManager.Instance is { isPartlyRead: true } ? "Some of your game couldn't be read, so nothing is saved. Leave, then load it again."
        : "Your game couldn't be saved. Is the disk full?";

    /// <summary>That of this scene.</summary>
    public static KeptLife Now => Scenes.Find<KeptLife>();

    /// <summary>Whoever leaves now goes on as he is.</summary>
    /// <returns>False when that couldn't be written.</returns>
    public abstract bool Keep();
}
