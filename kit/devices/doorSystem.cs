/*
 * Moves the leaves of a door between a shut pose and an open one, with the sounds, events, map
 * icons and hints that go with it. openDoors and closeDoors set enter or exit and a target for
 * each leaf; OnFrame does the moving and, when all have arrived, setDoorState changes doorState.
 * Visitors, buttons, shots and the timer all end in these two methods, which do nothing while the
 * door is locked or its action is disabled. OnStart has to run first, as it records the shut pose.
 */
using Qorvel.Audio;

namespace Qorvel;

/// <summary>A door: its leaves slide, turn or play a clip, together.</summary>
public class doorSystem : Threshold
{
    public enum doorMovementType { translate, rotate, animation }
    public enum doorType { trigger, button, hologram, shoot }
    public enum doorCurrentState { closed, opened }

    const string LockedIcon = "Locked Door", UnlockedIcon = "Unlocked Door";

    public List<singleDoorInfo> doorsInfo = [];
    /// <summary>Of those whom it notices.</summary>
    public List<string> tagListToOpen = [];
    public doorMovementType movementType;
    /// <summary>What opens it.</summary>
    public doorType doorTypeInfo;
    public doorCurrentState doorState;

    public Sound openSound, closeSound, unlockSound;
    public AudioElement openSoundAudioElement = new(), closeSoundAudioElement = new(), unlockSoundAudioElement = new();
    public SoundSource soundSource, unlockAudioSource;
    public bool useSoundOnUnlock;

    /// <summary>It can neither be opened nor closed.</summary>
    [Kept] public bool locked;
    public bool openDoorWhenUnlocked = true;
    /// <summary>Metres a second, or tens of degrees.</summary>
    public float openSpeed;
    public bool closeAfterTime;
    /// <summary>Seconds.</summary>
    public float timeToClose;
    /// <summary>Away from whoever came last.</summary>
    public bool rotateInBothDirections;
    public string animationName = "";
    public int animationSpeed = 1;
    public bool closeDoorOnTriggerExit = true;
    public SceneObject hologram;

    public bool useEventOnOpenAndClose, useEventOnUnlockDoor, useEventOnLockDoor;
    public EventList openEvent = new(), closeEvent = new(), evenOnUnlockDoor = new(), eventOnLockDoor = new();
    /// <summary>Once, when the first one comes near.</summary>
    public bool useEventOnDoorFound;
    public EventList eventOnLockedDoorFound = new(), eventOnUnlockedDoorFound = new();

    public mapObjectInformation mapObjectInformationManager;
    public bool setMapIconsOnDoor = true;
    public ClipPlayer mainAnimation;
    public hologramDoor hologramDoorManager;
    public deviceStringAction deviceStringActionManager;
    public bool disableDoorOpenCloseAction;

    [RunTime] public Transform currentPlayerTransform;
    /// <summary>
    /// moving rises in OnFrame, not in openDoors or closeDoors, so until the next frame a door just
    /// told to move still counts as standing still.
    /// </summary>
    [RunTime] public bool moving, doorFound;
    /// <summary>It is being opened, or closed.</summary>
    [RunTime] public bool enter, exit;
    [RunTime] public List<SceneObject> characterList = [];
    [RunTime] public float lastTimeOpened;

    public bool charactersInside => characterList.Count > 0;

    float originalOpenSpeed;
    /// <summary>
    /// Which way the leaves went at the last opening; kept so that a door that starts open is set
    /// to the same side.
    /// </summary>
    [Kept] bool swungAway;

    /// <summary>One that shuts by itself is shut by the time that somebody goes on with the game.</summary>
    [Kept] bool StandsOpen
    {
        // A door on its way counts as where it is going. Those worked by trigger or shot count as
        // shut.
        get => (doorState == doorCurrentState.opened && !exit || enter) && !closeAfterTime && doorTypeInfo is doorType.button or doorType.hologram;
        set => doorState = value ? doorCurrentState.opened : doorCurrentState.closed;
    }

    Routine lockStateCoroutine;

    protected override void OnStart()
    {
        if (movementType == doorMovementType.animation) mainAnimation ??= Get<ClipPlayer>();
        foreach (var leaf in doorsInfo)
        {
            var place = leaf.doorMesh.Transform;
            (leaf.originalPosition, leaf.originalRotation) = (leaf.currentTargetPosition, leaf.currentTargetRotation) =
                (place.LocalPosition, place.LocalRotation);
            (leaf.openedPositionFound, leaf.rotatedPositionFound) = (leaf.openedPosition != null, leaf.rotatedPosition != null);
            // The shut pose is noted above even for a door that starts open, so its leaves must be
            // placed shut; only then are they moved to the open pose.
            if (doorState != doorCurrentState.opened) continue;

            if (movementType == doorMovementType.translate && leaf.openedPositionFound) place.LocalPosition = leaf.openedPosition.Transform.LocalPosition;
            else if (movementType != doorMovementType.translate && leaf.rotatedPositionFound)
                place.LocalRotation = Opened(leaf);
        }

        hologramDoorManager ??= hologram?.Get<hologramDoor>();
        mapObjectInformationManager ??= Get<mapObjectInformation>();
        deviceStringActionManager ??= Get<deviceStringAction>();
        if (doorState == doorCurrentState.opened) setDeviceStringActionState(true);
        soundSource ??= Get<SoundSource>();
        originalOpenSpeed = openSpeed;
        Prepare(openSoundAudioElement, openSound, soundSource);
        Prepare(closeSoundAudioElement, closeSound, soundSource);
        Prepare(unlockSoundAudioElement, unlockSound, unlockAudioSource);
    }

    protected override void OnFrame()
    {
        if (enter || exit)
        {
            moving = true;
            // A clip has finished when it no longer plays; without a ClipPlayer the state changes
            // at once. MoveLeaves both moves the leaves and tells whether they have arrived.
            if (movementType == doorMovementType.animation ? mainAnimation == null || !mainAnimation.IsPlaying(animationName) : MoveLeaves()) setDoorState();
        }
        // Opened at 12 with timeToClose 3, it shuts on the first frame after 15; a shot at 14
        // makes that 17.
        if (closeAfterTime && doorState == doorCurrentState.opened && !enter && !exit && !moving && Time.Now > lastTimeOpened + timeToClose)
            changeDoorsStateByButton();
    }

    protected override SceneObject WhoseIs(Collider part) => checkIfTagCanOpen(part.Tag) ? part.SceneObject : null;

    protected override void OnCome(SceneObject who)
    {
        // Has to be set before openDoors, which reads it to choose the side to swing to.
        currentPlayerTransform = who.Transform;
        characterList.Add(who);
        bool isClosed = doorState == doorCurrentState.closed;
        // With a trigger, somebody who comes while it is shutting opens it again.
        if (doorTypeInfo == doorType.trigger && (isClosed || moving)
            || doorTypeInfo == doorType.hologram && isClosed && hologramDoorManager is { openOnTrigger: true }) openDoors();

        if (!useEventOnDoorFound || doorFound) return;

        doorFound = true;
        (locked ? eventOnLockedDoorFound : eventOnUnlockedDoorFound).Call();
    }

    protected override void OnLeave(SceneObject who)
    {
        characterList.Remove(who);
        if (ActiveAndEnabled && !charactersInside) CloseBehind();
    }

    /// <summary>The last one has gone.</summary>
    void CloseBehind()
    {
        bool isOpen = doorState == doorCurrentState.opened;
        // A trigger door is closed even if it is still opening, when doorState isn't opened yet;
        // the other two must have been open. A button door is left alone.
        if (doorTypeInfo == doorType.trigger && closeDoorOnTriggerExit || doorTypeInfo == doorType.hologram && isOpen && closeDoorOnTriggerExit
            || doorTypeInfo == doorType.shoot && isOpen)
            closeDoors();
    }

    public bool checkIfTagCanOpen(string tagToCheck) => tagListToOpen.Contains(tagToCheck);
    public bool doorIsMoving() => moving;
    /// <summary>
    /// False while moving, as isDoorClosed is, so one being false doesn't make the other true.
    /// </summary>
    public bool isDoorOpened() => doorState == doorCurrentState.opened && !moving;
    public bool isDoorClosed() => doorState == doorCurrentState.closed && !moving;
    // the state is that of before the movement
    public bool isDoorOpening() => doorState == doorCurrentState.opened && moving;
    public bool isDoorClosing() => doorState == doorCurrentState.closed && moving;

    public bool isDisableDoorOpenCloseActionActive() => disableDoorOpenCloseAction;
    public void setEnableDisableDoorOpenCloseActionValue(bool state) => disableDoorOpenCloseAction = state;
    public void setReducedVelocity(float newValue) => openSpeed = newValue;
    public void setNormalVelocity() => openSpeed = originalOpenSpeed;

    public void changeDoorsStateByButton()
    {
        // A press during movement is ignored, while openDoors and closeDoors called directly can
        // turn the door round halfway.
        if (disableDoorOpenCloseAction || moving) return;

        if (doorState == doorCurrentState.opened) closeDoors();
        else openDoors();
    }

    public void openDoorsIfClosed()
    {
        if (isDoorClosed()) openDoors();
    }

    public void closeDoorsIfOpened()
    {
        if (isDoorOpened()) closeDoors();
    }

    public void openDoors()
    {
        if (disableDoorOpenCloseAction || locked) return;

        (enter, exit) = (true, false);
        setDeviceStringActionState(true);
        if (movementType == doorMovementType.animation) playDoorAnimation(true);
        // Must come before the loop, since Opened reads swungAway.
        swungAway = OpensAway();
        foreach (var leaf in doorsInfo)
        {
            // A leaf without a marker keeps the shut pose as its target and so stays put.
            if (leaf.openedPositionFound) leaf.currentTargetPosition = leaf.openedPosition.Transform.LocalPosition;
            if (leaf.rotatedPositionFound) leaf.currentTargetRotation = Opened(leaf);
        }
        playSound(openSoundAudioElement);
        if (useEventOnOpenAndClose && openEvent.HasBoundCalls) openEvent.Call();
    }

    public void closeDoors()
    {
        // The lock holds an open door open as well, which is why Lock calls this before it sets
        // locked.
        if (disableDoorOpenCloseAction || locked) return;

        (enter, exit) = (false, true);
        setDeviceStringActionState(false);
        if (movementType == doorMovementType.animation) playDoorAnimation(false);
        foreach (var leaf in doorsInfo) (leaf.currentTargetPosition, leaf.currentTargetRotation) = (leaf.originalPosition, leaf.originalRotation);
        playSound(closeSoundAudioElement);
        if (useEventOnOpenAndClose && closeEvent.HasBoundCalls) closeEvent.Call();
    }

    public void openOrCloseElevatorDoor()
    {
        if (hologramDoorManager != null) hologramDoorManager.openHologramDoorByExternalInput();
        else changeDoorsStateByButton();
    }

    /// <summary>A shot opens it, or keeps it open for longer.</summary>
    public void doorsShooted(SceneObject projectile)
    {
        if (doorTypeInfo != doorType.shoot || projectile?.Get<projectileSystem>() is null) return;

        // Standing open, it only starts timeToClose anew. One that is shutting opens again; one
        // that set out from closed and still moves is left alone.
        if (isDoorOpened()) lastTimeOpened = Time.Now;
        else if (doorState == doorCurrentState.opened || !moving) openDoors();
    }

    public void lockDoor() => StartRoutine(ref lockStateCoroutine, Lock());
    public void unlockDoor() => StartRoutine(ref lockStateCoroutine, Unlock());

    public void setDeviceStringActionState(bool state) => deviceStringActionManager?.changeActionName(state);

    public void playDoorAnimation(bool playForward)
    {
        if (mainAnimation?[animationName] is not { } clip) return;

        // At speed 0 the clip would never end, and the door would stay moving.
        if (animationSpeed == 0) animationSpeed = 1;
        clip.Speed = playForward ? animationSpeed : -animationSpeed;
        // A clip that is still playing turns round from where it is. One at rest has to be put at
        // its end first, as there is nothing to play backwards from the start.
        if (playForward || mainAnimation.IsPlaying(animationName)) mainAnimation.CrossFade(animationName);
        else
        {
            clip.Time = clip.Length;
            mainAnimation.Play(animationName);
        }
    }

    public void playSound(AudioElement soundToPlay) => AudioPlayer.PlayOneShot(soundToPlay, SceneObject);

    static void Prepare(AudioElement element, Sound sound, SoundSource source)
    {
        if (element is null) return;

        if (source != null) element.audioSource = source;
        if (sound != null) element.clip = sound;
    }

    void setDoorState()
    {
        // The time is taken when the leaves have arrived, so the opening itself doesn't use up
        // timeToClose.
        if (enter) (doorState, lastTimeOpened) = (doorCurrentState.opened, Time.Now);
        else doorState = doorCurrentState.closed;
        enter = exit = moving = false;
    }

    /// <returns>Whether all of them are where they should be.</returns>
    bool MoveLeaves()
    {
        // Stays true only on a frame in which no leaf had to move, so doorState changes one frame
        // after the last step. Leaves that arrive early wait for the rest.
        bool all = true;
        foreach (var leaf in doorsInfo)
        {
            var place = leaf.doorMesh.Transform;
            if (movementType == doorMovementType.translate)
            {
                if (!place.LocalPosition.Same(leaf.currentTargetPosition))
                {
                    place.LocalPosition = Vector3.MoveTowards(place.LocalPosition, leaf.currentTargetPosition, openSpeed * Time.FrameTime);
                    all = false;
                }
                else place.LocalPosition = leaf.currentTargetPosition;
            }
            else if (Quaternion.Dot(place.LocalRotation, leaf.currentTargetRotation) is > .999999f or < -.999999f)
            {
                // Within about .16 degrees counts as there. When shutting, the rest is made up
                // exactly, so that small errors don't add up.
                if (exit) place.LocalRotation = leaf.originalRotation;
            }
            else
            {
                // openSpeed 9 gives 90 degrees a second, so a quarter turn takes one second.
                place.LocalRotation = Quaternion.RotateTowards(place.LocalRotation, leaf.currentTargetRotation, openSpeed * 10 * Time.FrameTime);
                all = false;
            }
        }
        return all;
    }

    /// <summary>
    /// Negating the marker's angles mirrors the swing: a marker turned 90 degrees about one axis
    /// gives -90.
    /// </summary>
    Quaternion Opened(singleDoorInfo leaf) =>
        swungAway ? Quaternion.Euler(-leaf.rotatedPosition.Transform.LocalAngles) : leaf.rotatedPosition.Transform.LocalRotation;

    /// <summary>
    /// True for a visitor on the side that Forward points to. One exactly beside the door gives 0
    /// and gets the marker's own side, as does no visitor at all.
    /// </summary>
    bool OpensAway() =>
        rotateInBothDirections && currentPlayerTransform != null
            && Vector3.Dot(Transform.Forward, (currentPlayerTransform.Position - Transform.Position).Normalized) > 0;

    IEnumerator<Wait> Lock()
    {
        yield return Wait.Seconds(.01f);
        // Closing comes first and locked last, because closeDoors refuses once locked is true. The
        // movement begun here still runs to its end, as OnFrame doesn't ask for the lock.
        if (doorState == doorCurrentState.opened || moving) closeDoors();
        if (doorTypeInfo is doorType.button or doorType.hologram) hologramDoorManager?.lockHologram();
        if (useEventOnLockDoor) eventOnLockDoor.Call();
        if (setMapIconsOnDoor) mapObjectInformationManager?.addMapObject(LockedIcon);
        locked = true;
    }

    IEnumerator<Wait> Unlock()
    {
        yield return Wait.Seconds(.01f);
        // Has to be cleared first, or the opening below would be refused. A hologram door with a
        // manager leaves the rest to it.
        locked = false;
        if (doorTypeInfo == doorType.hologram && hologramDoorManager != null) hologramDoorManager.unlockHologram();
        else if (openDoorWhenUnlocked) changeDoorsStateByButton();
        if (setMapIconsOnDoor) mapObjectInformationManager?.addMapObject(UnlockedIcon);
        if (useSoundOnUnlock) playSound(unlockSoundAudioElement);
        if (useEventOnUnlockDoor) evenOnUnlockDoor.Call();
    }

    /// <summary>One leaf; what it moves to is marked by objects beside it.</summary>
    public class singleDoorInfo
    {
        /// <summary>
        /// Markers are read by their local pose, so they have to share the leaf's parent.
        /// </summary>
        public SceneObject doorMesh, openedPosition, rotatedPosition;
        [RunTime] public bool openedPositionFound, rotatedPositionFound;
        [RunTime] public Vector3 originalPosition, currentTargetPosition;
        [RunTime] public Quaternion originalRotation = Quaternion.Identity, currentTargetRotation = Quaternion.Identity;
    }
}
