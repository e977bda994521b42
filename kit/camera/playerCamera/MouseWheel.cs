namespace Qorvel;

/// <summary>Bringing the third-person camera nearer with the mouse wheel, and into the head.</summary>
public partial class playerCamera
{
    public bool moveCameraPositionWithMouseWheelActive;
    public bool cameraPositionMouseWheelEnabled = true;
    /// <summary>Metres for each notch.</summary>
    public float moveCameraPositionBackwardWithMouseWheelSpeed = .3f, moveCameraPositionForwardWithMouseWheelSpeed = .3f;
    public float minDistanceToChangeToFirstPerson = .1f;
    /// <summary>How much farther away than its state says the camera may go.</summary>
    public float maxExtraDistanceOnThirdPerson = 1;
    public bool reverseMouseWheelDirectionEnabled;
    /// <summary>Instead, each distance has a state of its own.</summary>
    public bool useCameraMouseWheelStates;
    public List<cameraMouseWheelStates> cameraMouseWheelStatesList = [];

    [RunTime] public int currentMouseWheelStateIndex;

    bool originalMoveCameraPositionWithMouseWheelActive;

    public void setCameraPositionMouseWheelEnabledState(bool state) => cameraPositionMouseWheelEnabled = state;
    public void setMoveCameraPositionWithMouseWheelActiveState(bool state) => moveCameraPositionWithMouseWheelActive = state;
    public void setOriginalMoveCameraPositionWithMouseWheelActiveState() =>
        moveCameraPositionWithMouseWheelActive = originalMoveCameraPositionWithMouseWheelActive;

    /// <param name="direction">True for farther away.</param>
    public void moveCameraCloserOrFartherFromPlayer(bool direction)
    {
        if (!moveCameraPositionWithMouseWheelActive || !cameraPositionMouseWheelEnabled || !isCameraTypeFree() || !cameraCanBeUsed
            || fullBodyAwarenessActive && playerControllerManager.isPlayerAiming() || !LetGoForWheel()) return;

        bool farther = direction != reverseMouseWheelDirectionEnabled;
        float authored = lerpState.originalCamPositionOffset.Z;
        float z = lerpState.camPositionOffset.Z + (farther ? -moveCameraPositionBackwardWithMouseWheelSpeed : moveCameraPositionForwardWithMouseWheelSpeed);
        float farthest = farther || useCameraMouseWheelStates ? authored - maxExtraDistanceOnThirdPerson : authored;
        // a state in the head has nowhere to go
        lerpState.camPositionOffset.Z = z = Math.Clamp(z, MathF.Min(farthest, 0), 0);

        if (useCameraMouseWheelStates) ChooseWheelState(-z);
        else if (farther ? firstPersonActive || fullBodyAwarenessActive
            : !firstPersonActive && !fullBodyAwarenessActive && isChangeCameraViewEnabled() && -z <= minDistanceToChangeToFirstPerson)
            changeCameraToThirdOrFirstView();
    }

    /// <returns>False where it is refused.</returns>
    public bool updateCurrentMousWheelCameraState(int index)
    {
        if (cameraMouseWheelStatesList.ElementAtOrDefault(index) is not { } state || state.isFirstPerson && !isChangeCameraViewEnabled()) return false;

        bool fromBelow = index < currentMouseWheelStateIndex;
        (fromBelow ? state.eventFromBelowCameraState : state.eventFromAboveCameraState).Call();
        if (fromBelow ? state.changeCameraFromBelowStateWithName : state.changeCameraFromAboveStateWithName) setCameraState(state.Name);
        // the state may have looked for a distance of its own
        currentMouseWheelStateIndex = index;
        for (int i = 0; i < cameraMouseWheelStatesList.Count; i++) cameraMouseWheelStatesList[i].isCurrentCameraState = i == index;
        return true;
    }

    public void updateCurrentMouseWheelCameraStateByDistance()
    {
        float distance = lerpState.camPositionOffset.Length();
        for (int i = 0; i < cameraMouseWheelStatesList.Count; i++)
        {
            var state = cameraMouseWheelStatesList[i];
            state.isCurrentCameraState = state.Contains(distance);
            if (state.isCurrentCameraState) currentMouseWheelStateIndex = i;
        }
    }

    /// <summary>What is carried before the eyes would be left behind.</summary>
    bool LetGoForWheel()
    {
        if (grabObjectsManager is not { } hands) return true;

        if (!hands.pauseCameraMouseWheelWhileObjectGrabbed || !hands.isGrabbedObject())
        {
            hands.dropObject();
            return true;
        }
        return hands.carryingPhysicalObject;
    }

    void ChooseWheelState(float distance)
    {
        for (int i = 0; i < cameraMouseWheelStatesList.Count; i++)
        {
            var state = cameraMouseWheelStatesList[i];
            if (!state.Contains(distance)) continue;

            int next = !state.isCurrentCameraState ? i
                : state.changeCameraIfDistanceChanged && distance >= state.minCameraDistanceToChange ? i + (state.changeToAboveCameraState ? -1 : 1) : -1;
            if (next >= 0 && next < cameraMouseWheelStatesList.Count && updateCurrentMousWheelCameraState(next)) return;
        }
    }

    /// <summary>What belongs to some distances.</summary>
    public class cameraMouseWheelStates
    {
        /// <summary>Also of the camera state.</summary>
        public string Name = "";
        public Vector2 cameraDistanceRange;
        /// <summary>Going on inside of it leads to a neighbour.</summary>
        public bool changeCameraIfDistanceChanged;
        public float minCameraDistanceToChange;
        /// <summary>To the one before it in the list.</summary>
        public bool changeToAboveCameraState;
        // whether coming from there sets the camera state
        public bool changeCameraFromAboveStateWithName, changeCameraFromBelowStateWithName;
        public bool isFirstPerson;
        [RunTime] public bool isCurrentCameraState;
        public EventList eventFromAboveCameraState = new(), eventFromBelowCameraState = new();

        internal bool Contains(float distance) => distance >= cameraDistanceRange.X && distance <= cameraDistanceRange.Y;
    }
}
