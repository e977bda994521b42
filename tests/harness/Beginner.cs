namespace HollowHunt.Tests;

/// <summary>Holds W, as everybody does at first, then stands, and looks another way every few seconds.</summary>
public class Beginner : Behaviour
{
    /// <summary>Seconds for which he goes, seconds from one look to the next, and degrees between them.</summary>
    const float Goes = 6, Looks = 3, Turns = 100;

    public playerController player;

    float since;
    Vector3 ahead;

    /// <summary>Who came into his view first.</summary>
    public Mind Seen { get; private set; }

    protected override void OnStart() => Devices.Press(KeyCode.W);

    protected override void OnAfterFrame()
    {
        since += Time.FrameTime;
        var eyes = player.Get<usingDevicesSystem>().mainCamera;
        Seen ??= Prompter.Hunters.FirstOrDefault(hunter => Prompter.Shows(eyes, hunter.Transform.Position));
        if (since < Goes) return;

        if (ahead == default)
        {
            Devices.Release(KeyCode.W);
            ahead = player.playerCameraTransform.Forward.WithY(0).Normalized;
        }
        player.playerCameraTransform.Rotation = Quaternion.Look(Quaternion.About(Vector3.UnitY, MathF.Floor((since - Goes) / Looks) * Turns) * ahead);
    }

    protected override void OnDestroy() => Devices.Release(KeyCode.W);
}
