namespace Qorvel;

/// <summary>A character's camera rig: follows, turns, aims, zooms and keeps out of walls.</summary>
public partial class playerCamera : cameraControllerManager;
