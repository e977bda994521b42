namespace HollowHunt;

/// <summary>Somebody puts his eye to a hole, until he has seen enough.</summary>
public class PeepHole : Spectacle
{
    public simpleMoveCameraToPosition move = new() { fixedLerpMovementSpeed = 1.8f };

    /// <param name="eye">Where one sees from, and which way.</param>
    public static SceneObject Make(string name, SceneObject eye)
    {
        PeepHole hole = new();
        hole.move.cameraPosition = eye;
        return new(name) { hole, hole.move, hole.rest, eye, hole.Window("Back") };
    }

    public override void Show(SceneObject player)
    {
        if (!Begin(player)) return;

        move.setCurrentPlayer(player);
        move.moveCamera(true);
    }

    public override void GoHome()
    {
        if (isOn && move.moveCameraActive) move.moveCamera(false);
    }

    protected override void OnFrame()
    {
        if (isOn && !move.moveCameraActive && !move.movingCamera) End();
        base.OnFrame();
    }
}
