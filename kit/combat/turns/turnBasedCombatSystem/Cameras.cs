/*
 * Moves the main camera between the player and the viewpoints of the fight. setCameraState picks a
 * viewpoint, hangs the camera on its transform or back on the player's, and then takes the local
 * pose to zero, at once or through adjustCamera. cameraIsAway remembers whether the camera has
 * left the player, and cameraMovement holds the glide under way, so that the next change can stop
 * it.
 */
namespace Qorvel;

/// <summary>What the fight is seen from.</summary>
public partial class turnBasedCombatSystem
{
    public string defaultCameraStateNameOnTurnBasedCombatActive = "Default Turn Based Combat Camera";
    public string defaultCameraStateNameOnReturnCameraToPlayer = "Return Camera To Player";
    public List<turnBasedCombatCameraInfo> turnBasedCombatCameraInfoList = [];

    [RunTime] public bool useCustomCameraState;
    [RunTime] public string customCameraState = "";
    /// <summary>Size of the larger team.</summary>
    [RunTime] public int minTeamAmountToCheck;
    [RunTime] public turnBasedCombatCameraInfo currentTurnBasedCombatCameraInfo;

    bool cameraIsAway;
    Routine cameraMovement;

    public void setCameraState(string cameraStateName)
    {
        // An unknown name falls back on the team size, and there the first match in the list wins.
        // With entries for 2 and 4, a larger team of 3 gets the one for 4, so smaller sizes belong
        // first.
        var info = turnBasedCombatCameraInfoList.Find(camera => camera.Name == cameraStateName)
            ?? turnBasedCombatCameraInfoList.Find(camera => camera.minTeamAmountToCheck != 0 && camera.minTeamAmountToCheck >= minTeamAmountToCheck);
        // With no match the present view stays, and a glide under way goes on.
        if (info == null || mainCamera == null) return;

        currentTurnBasedCombatCameraInfo = info;
        // A glide still running would go on pulling at the camera under its new parent.
        stopMovement();
        if (!info.setCameraBackToPlayer)
        {
            mainCamera.Transform.SetParent(info.cameraPosition);
            cameraIsAway = true;
        }
        else if (cameraIsAway)
        {
            // he may have changed his view since
            mainCamera.Transform.SetParent(playerCameraManager.HomeOfCamera);
            // the fight has turned him
            playerCameraManager.LookAhead();
            cameraIsAway = false;
        }
        if (info.smoothCameraMovement) cameraMovement = StartRoutine(adjustCamera(info));
        else mainCamera.Transform.SetLocalPose(Vector3.Zero, Quaternion.Identity);
    }

    public void stopMovement() => StopRoutine(ref cameraMovement);
    public void setMinTeamAmountToCheck(int newValue) => minTeamAmountToCheck = newValue;
    public void setUseCustomCameraState(bool state, string newCameraState) => (useCustomCameraState, customCameraState) = (state, newCameraState);

    IEnumerator<Wait> adjustCamera(turnBasedCombatCameraInfo info)
    {
        var camera = mainCamera.Transform;
        var (from, turned) = (camera.LocalPosition, camera.LocalRotation);
        // Fixed movement takes the same time for any distance, 1 / 2 = .5 seconds at a speed of 2;
        // regular movement covers 3 metres at that speed in 1.5. The floor of .01 keeps a speed of
        // 0 from dividing by zero.
        float seconds = info.useFixedLerpMovement ? 1 / MathF.Max(info.fixedLerpMovementSpeed, .01f)
            : from.Length() / MathF.Max(info.regularMovementSpeed, .01f);
        for (float share = 0; share < 1;)
        {
            share = MathF.Min(share + Maths.ShareOf(Time.FrameTime, seconds), 1);
            // The first way blends from the starting pose and so moves evenly; the second blends
            // from the present pose with a growing share and hurries ahead. Both end on zero when
            // the share reaches 1.
            if (info.useFixedLerpMovement) camera.SetLocalPose(Vector3.Lerp(from, Vector3.Zero, share), Quaternion.Slerp(turned, Quaternion.Identity, share));
            else camera.SetLocalPose(Vector3.Lerp(camera.LocalPosition, Vector3.Zero, share),
                Quaternion.Slerp(camera.LocalRotation, Quaternion.Identity, share));
            yield return Wait.Frame;
        }
    }

    public class turnBasedCombatCameraInfo
    {
        public string Name = "";
        public Transform cameraPosition;
        /// <summary>Serves teams up to this size that name no camera; 0 for none.</summary>
        public int minTeamAmountToCheck;
        public bool useFixedLerpMovement = true;
        public float fixedLerpMovementSpeed = 2;
        /// <summary>Metres a second.</summary>
        public float regularMovementSpeed = 2;
        public bool smoothCameraMovement = true;
        public bool setCameraBackToPlayer;
    }
}
