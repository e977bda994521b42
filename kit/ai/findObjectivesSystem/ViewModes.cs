namespace Qorvel;

/// <summary>Scenes seen from the side, in which everybody moves along one line.</summary>
public partial class findObjectivesSystem
{
    public bool activate2_5dModeOnStart;
    /// <summary>Follows the player's view in the first frame.</summary>
    public bool checkIf2_5ModeActiveOnSceneOnStart;
    public bool ignoreEnableOrDisable2_5dMode;
    /// <summary>The line runs along X; else along Z.</summary>
    public bool moveInXAxisOn2_5dMode;
    public float lookAtTargetSpeedOn2_5dMode = 20;
    public float cameraVerticalRotationSpeedOn2_5dMode, cameraHorizontalRotationSpeedOn2_5dMode;
    public bool resetCameraRotationOnStart;
    public EventList eventOnEnable2_5dMode = new();
    public EventList eventOnDisable2_5dMode = new();

    [RunTime] public bool locked2_5dModeActive;

    public bool isLocked2_5dModeActive() => locked2_5dModeActive;
    public void enableOrDisable2_5ModeOnAI(bool state) { }
    public void enableOrDisable2_5ModeOnAIWithPivotPositionValues(bool state, Vector3 newPivotPosition, bool moveInXAxisOn2_5d) { }
    public void setMoveInXAxisOn2_5dModeState(bool state) => moveInXAxisOn2_5dMode = state;
    public Vector3 clampPositionTo2_5dMode(Vector3 newPosition) => newPosition;
}
