namespace Qorvel;

/// <summary>Two players share one view while they are near each other; the screen divides between them when they part.</summary>
/// <remarks>For views from above or from the side, in which both rigs follow the group or their own player.</remarks>
public class dynamicSplitScreenSystem : Behaviour
{
    public bool dynamicSplitScreenActive = true;
    /// <summary>From one player to the other; beyond it the screen is divided.</summary>
    public float splitDistance = 5;
    /// <summary>What the second player's camera sees, here and else.</summary>
    public int secondPlayerCameraCullingMask = Layers.Everything, regularCameraCullingMask = Layers.Everything;
    /// <summary>Lies between both pictures, and is turned about the middle of the screen.</summary>
    public SceneObject splitter;
    public float screenRotationSpeed = 20;

    public bool usingTopDownView;
    public Vector3 extraPositionOffset1TopDown, extraPositionOffset2TopDown;

    /// <summary>From the side, along X or else along Z.</summary>
    public bool using2_5dView, movingOnXAxis;
    /// <summary>"Left" is where the numbers are higher.</summary>
    public bool reverseMovementDirection;
    /// <summary>How much more is seen above the one and below the other, and how far apart they have to be for nothing of it.</summary>
    public float horizontaAxisOffset2_5d, minHorizontalAxisDistanceToOffset2_5d;
    /// <summary>From here on the line is held to the far limits: degrees, least and most.</summary>
    public float maxHorizontalDistanceForVerticalSplit = 20;
    public Vector2 farScreenRotationClampValues = new(0, 180), closeScreenRotationClampValues = new(0, 180);

    public Transform player1, player2;
    public playerCamera mainPlayerCameraManager1, mainPlayerCameraManager2;
    public Camera camera1, camera2;

    /// <summary>The screen is divided now.</summary>
    [RunTime] public bool maxDistanceReached;
    /// <summary>Degrees; at 0 the first player is above, at 90 to the left.</summary>
    [RunTime] public float currentScreenRotation;
    [RunTime] public float currentDistance;

    public void setDynamicSplitScreenActiveState(bool state, SceneObject newPlayer1, SceneObject newPlayer2, bool creatingCharactersOnEditor)
    {
        Take(newPlayer1, ref player1, ref mainPlayerCameraManager1, ref camera1);
        Take(newPlayer2, ref player2, ref mainPlayerCameraManager2, ref camera2);
        if (camera2 != null) camera2.LayerMask = state ? secondPlayerCameraCullingMask : regularCameraCullingMask;
        setDynamicSplitScreenActiveState(state);
        Log.Info($"Setting dynamic split camera state as {state}");
    }

    public void setDynamicSplitScreenActiveState(bool state)
    {
        bool before = dynamicSplitScreenActive;
        Enabled = dynamicSplitScreenActive = state && camera1 != null && camera2 != null;
        if (dynamicSplitScreenActive) Begin();
        else if (before) GiveBack();
    }

    /// <summary>The second picture lies under the first, unless somebody shows it elsewhere.</summary>
    void Begin()
    {
        (camera1.Order, camera2.Order) = (1, 0);
        Divide(false);
    }

    static void Take(SceneObject player, ref Transform place, ref playerCamera rig, ref Camera eye)
    {
        if (player == null) return;

        place = player.Transform;
        if (player.Get<playerComponentsManager>()?.mainPlayerCamera is not { } own) return;

        (rig, eye) = (own, own.getMainCamera());
    }

    protected override void OnStart() => setDynamicSplitScreenActiveState(dynamicSplitScreenActive);

    /// <summary>Before the cameras follow, so that both pictures belong to the same moment.</summary>
    protected override void OnFrame()
    {
        // whoever has gone needs no half of the screen
        if (player1 == null || player2 == null || mainPlayerCameraManager1 == null || mainPlayerCameraManager2 == null)
        {
            if (maxDistanceReached) Divide(false);
            return;
        }
        Vector3 one = player1.Position, other = player2.Position;
        currentDistance = Vector3.Distance(one, other);
        TurnSplitter(one, other);
        bool apart = currentDistance > splitDistance;
        if (apart != maxDistanceReached) Divide(apart);
        if (apart) Follow(one, other);
    }

    void TurnSplitter(Vector3 one, Vector3 other)
    {
        // in one place there is no direction
        if (currentDistance < .01f) return;

        if (using2_5dView) currentScreenRotation = FromSide(one, other);
        else if (usingTopDownView) currentScreenRotation = MathF.Atan2(other.X - one.X, one.Z - other.Z) * Maths.Degrees;
        if (splitter == null) return;

        var wanted = Quaternion.Euler(0, 0, currentScreenRotation);
        // it is seen from now on, and has no way to come
        splitter.Transform.LocalRotation = maxDistanceReached
            ? Quaternion.Blend(splitter.Transform.LocalRotation, wanted, Maths.Approach(screenRotationSpeed, Time.FrameTime)) : wanted;
    }

    /// <summary>Along the line of the world, whichever it is.</summary>
    float Along(Vector3 place) => (movingOnXAxis ? place.X : place.Z) * (reverseMovementDirection ? -1 : 1);

    float FromSide(Vector3 one, Vector3 other)
    {
        float across = Along(other) - Along(one), turn = MathF.Atan2(across, one.Y - other.Y) * Maths.Degrees;
        var limits = currentDistance > maxHorizontalDistanceForVerticalSplit ? farScreenRotationClampValues : closeScreenRotationClampValues;
        return across >= 0 ? Math.Clamp(turn, limits.X, limits.Y) : -Math.Clamp(-turn, limits.X, limits.Y);
    }

    /// <summary>Each view goes with its own player, who stands towards his side of the line.</summary>
    void Follow(Vector3 one, Vector3 other)
    {
        Vector3 half = new(splitDistance / 2), towards = Vector3.Clamp((other - one) / 2, -half, half), offset1 = default, offset2 = default;
        if (usingTopDownView) (offset1, offset2) = (extraPositionOffset1TopDown, extraPositionOffset2TopDown);
        else if (using2_5dView)
        {
            float apart = MathF.Abs(Along(other) - Along(one));
            float near = minHorizontalAxisDistanceToOffset2_5d <= 0 ? 0 : 1 - Math.Clamp(apart / minHorizontalAxisDistanceToOffset2_5d, 0, 1);
            // nothing of it for those at one height
            offset1.Y = horizontaAxisOffset2_5d * near * Math.Clamp((one.Y - other.Y) * 2, -1, 1);
            offset2.Y = -offset1.Y;
            towards.Y = 0;
        }
        mainPlayerCameraManager1.extraPositionOffset = one + towards + offset1 - mainPlayerCameraManager1.playerCameraTransform.Position;
        mainPlayerCameraManager2.extraPositionOffset = other - towards + offset2 - mainPlayerCameraManager2.playerCameraTransform.Position;
    }

    void Divide(bool apart)
    {
        maxDistanceReached = apart;
        splitter?.Active = apart;
        if (camera2 != null) camera2.Enabled = apart;
        foreach (var rig in (playerCamera[])[mainPlayerCameraManager1, mainPlayerCameraManager2])
        {
            if (rig == null) continue;

            rig.setFollowingMultipleTargetsState(!apart, false);
            rig.extraPositionOffset = default;
        }
    }

    /// <summary>Each player has a whole camera again.</summary>
    void GiveBack()
    {
        Divide(false);
        if (camera2 != null) camera2.Enabled = true;
    }
}
