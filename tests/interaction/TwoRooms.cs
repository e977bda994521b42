namespace HollowHunt.Tests;

/// <summary>Two rooms with a wall between them, a closed door in it, and lockers in the southern one. North is +Z.</summary>
public abstract class TwoRooms : SceneTest
{
    protected readonly playerController player = new();
    protected doorSystem door;
    protected electronicDevice locker;

    protected usingDevicesSystem Hands => player.Get<usingDevicesSystem>();
    protected string Hint => Hands.iconButton.Active ? $"{Hands.keyText.Text} {Hands.actionText.Text}" : "";

    /// <param name="at">Where the player stands, looking north.</param>
    protected void Enter(Vector3 at)
    {
        foreach (var part in Indoors.Place()) Add(part);
        Add(Controls.Manager());
        var all = PlayerTemplate.Make(player);
        all.Transform.LocalPosition = at;
        Add(all);
        Add(new("Players") { new playerCharactersManager() });
        door = Scenes.Find<doorSystem>();
        door.doorState = doorSystem.doorCurrentState.closed;
        locker = Scenes.Find<hideCharacterFixedPlaceSystem>().Get<electronicDevice>();
        Run(.6f);
    }

    /// <summary>Walks north for so many seconds.</summary>
    protected void WalkOn(float seconds)
    {
        Devices.Press(KeyCode.W);
        Run(seconds);
        Devices.Release(KeyCode.W);
        Run(.3f);
    }
}
