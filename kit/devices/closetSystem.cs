/*
 * Opens and closes the doors or drawers of a piece of furniture and switches what lies inside on
 * and off with them. changeDoorOpenCloseState starts a coroutine for one door, which shows the
 * contents, runs Slide or Swing a frame at a time, records the new state and then hides the
 * contents if nothing can look in any more. OnStart has to run first, since it records the closed
 * pose that a door goes back to. objectToAddToCloset and objectToRemoveFromCloset must be set
 * before addObjectToCloset and removeObjectFromCloset are called.
 */
using Qorvel.Audio;

namespace Qorvel;

/// <summary>Furniture with doors or drawers, and things inside that are only there while it is open.</summary>
public class closetSystem : Behaviour
{
    /// <summary>Drawers, or hinged doors.</summary>
    public enum doorOpenType { translate, rotate }

    [Kept] public List<closetDoorInfo> closetDoorList = [];
    public doorOpenType openType;
    public bool useSounds;

    [RunTime] public SceneObject currentPlayer;
    [RunTime] public usingDevicesSystem currentUsingDevicesSystem;
    /// <summary>Buttons that act on what is put in or taken out.</summary>
    [RunTime] public SceneObject objectToAddToCloset, objectToRemoveFromCloset;

    protected override void OnStart()
    {
        foreach (var door in closetDoorList)
        {
            door.Opens = door.opened;
            (door.originalPosition, door.originalRotation) = (door.doorTransform.Position, door.doorTransform.Rotation);
            door.deviceStringActionManager = door.doorTransform.GetBelow<deviceStringAction>();
            // The closed pose is noted before this; the other way round, a door restored as open
            // would take its open pose for the closed one.
            if (door.wasOpen) LeaveOpen(door);
            if (!useSounds) continue;

            door.mainAudioSource = door.doorTransform.Get<SoundSource>();
            foreach (var (element, sound) in ((AudioElement, Sound)[])[(door.openAudioElement, door.openSound), (door.closeAudioElement, door.closeSound)])
            {
                if (door.mainAudioSource != null) element.audioSource = door.mainAudioSource;
                if (sound != null) element.clip = sound;
            }
        }
    }

    void LeaveOpen(closetDoorInfo door)
    {
        door.Opens = door.opened = true;
        door.closed = false;
        if (openType == doorOpenType.translate) door.doorTransform.Position = door.openedPosition.Position;
        else door.doorTransform.Rotation = door.rotatedPosition.Rotation;
        door.deviceStringActionManager?.changeActionName(true);
        Reveal(door);
    }

    /// <summary>
    /// With null both fields become null, and Hide then just skips the player's device list.
    /// </summary>
    public void setCurrentPlayer(SceneObject newPlayer)
    {
        currentPlayer = newPlayer;
        currentUsingDevicesSystem = newPlayer?.Get<playerComponentsManager>()?.getUsingDevicesSystem();
    }

    public void changeDoorOpenCloseState(Transform doorToCheck)
    {
        // If two entries share a transform, the last one is moved.
        if (closetDoorList.FindLast(d => d.doorTransform == doorToCheck) is { } door) StartRoutine(ref door.doorMovement, openOrCloseDoorCoroutine(door));
    }

    public void removeDeviceFromList(SceneObject objectToRemove) => currentUsingDevicesSystem?.removeDeviceFromListUsingParent(objectToRemove);

    public void spawnObjectsOnPlace(closetDoorInfo door)
    {
        // Reveal calls this at each opening; without objectsInsideSpawned every one would add
        // another set of copies.
        if (!door.spawnObjectsInsideAtStart || door.objectsInsideSpawned) return;

        foreach (var info in door.objectToSpawInfoList)
            door.objectsInDoor.Add(info.objectToSpawn.Clone(info.positionToSpawn.Position, info.positionToSpawn.Rotation, info.positionToSpawn));
        door.objectsInsideSpawned = true;
    }

    public void setObjectToAddToCloset(SceneObject newObject) => objectToAddToCloset = newObject;
    public void setObjectToRemoveFromCloset(SceneObject newObject) => objectToRemoveFromCloset = newObject;

    public void addObjectToCloset(Transform doorToCheck)
    {
        // The field holds a button; what goes in is its objectToActive. A thing that already lies
        // behind any door is refused, so this can't list it twice.
        if (objectToAddToCloset?.Get<simpleActionButton>()?.objectToActive is not { } thing || closetDoorList.Exists(d => d.objectsInDoor.Contains(thing)))
            return;
        // A door opening from shut takes nothing in until it stands still, as opened turns true
        // only then.
        if (closetDoorList.Find(d => d.doorTransform == doorToCheck && d.opened) is not { } door) return;

        door.objectsInDoor.Add(thing);
        // what lies in a drawer moves with it
        thing.Transform.SetParent(openType == doorOpenType.translate ? door.doorTransform : Transform);
    }

    public void removeObjectFromCloset(Transform doorToCheck)
    {
        // Only the list forgets the thing, so closing no longer hides it; its parent stays as it
        // was.
        if (objectToRemoveFromCloset?.Get<simpleActionButton>()?.objectToActive is { } thing)
            closetDoorList.Find(d => d.doorTransform == doorToCheck && d.objectsInDoor.Contains(thing))?.objectsInDoor.Remove(thing);
    }

    IEnumerator<Wait> openOrCloseDoorCoroutine(closetDoorInfo door)
    {
        // whoever presses again before it stands still turns it round, as its hint says
        bool opening = door.Opens = !door.Opens;
        if (useSounds)
        {
            if (door.mainAudioSource != null) door.mainAudioSource.Pitch = Time.Scale;
            AudioPlayer.PlayOneShot(opening ? door.openAudioElement : door.closeAudioElement, SceneObject);
        }
        if (opening)
        {
            // Contents appear before the door moves, as they come into view with the first gap.
            Reveal(door);
            if (!door.onlyOneDoor)
                foreach (var other in closetDoorList)
                    if (door.othersDoors.Contains(other.doorTransform)) Reveal(other);
        }

        // A door that may not move this way gets Opens set back to opened, so that the next press
        // asks for the same direction again.
        if (opening ? door.canBeOpened : door.canBeClosed)
        {
            door.deviceStringActionManager?.changeActionName(opening);
            // The inner movement is stepped by hand, so that opened and closed change only after
            // its last frame.
            var way = openType == doorOpenType.translate ? Slide(door, opening) : Swing(door, opening);
            while (way.MoveNext()) yield return way.Current;
            (door.opened, door.closed) = (opening, !opening);
        }
        else door.Opens = door.opened;
        if (!opening) HideIfShut(door);
    }

    IEnumerator<Wait> Slide(closetDoorInfo door, bool opening)
    {
        // Starts from where the door is now, so one turned round halfway goes back from there. The
        // time follows the distance: .4 m at .8 m a second takes half a second, .2 m a quarter.
        var (from, to) = (door.doorTransform.Position, opening ? door.openedPosition.Position : door.originalPosition);
        float seconds = Vector3.Distance(from, to) / door.openSpeed;
        for (float share = 0; share < 1;)
        {
            // A drawer already in place has no distance and so no seconds; share becomes 1 at once
            // instead of dividing by zero.
            share = seconds > 0 ? Math.Min(share + Time.FrameTime / seconds, 1) : 1;
            door.doorTransform.Position = Vector3.Lerp(from, to, share);
            yield return Wait.Frame;
        }
    }

    IEnumerator<Wait> Swing(closetDoorInfo door, bool opening)
    {
        var closed = door.useCloseRotationTransform && door.closeRotationTransform != null ? door.closeRotationTransform.Rotation : door.originalRotation;
        var (from, to) = (door.doorTransform.Rotation, opening ? door.rotatedPosition.Rotation : closed);
        // A dot product of .999999 is about .16 degrees from the goal, near enough to stop. Abs is
        // needed because a quaternion and its negative are the same rotation. Unlike in Slide, the
        // angle doesn't set the time: at openSpeed 2 it takes about half a second.
        for (float share = 0; share < 1 && MathF.Abs(Quaternion.Dot(door.doorTransform.Rotation, to)) <= .999999f;)
        {
            share += Time.FrameTime * door.openSpeed;
            door.doorTransform.Rotation = Quaternion.Blend(from, to, share);
            yield return Wait.Frame;
        }
    }

    void Reveal(closetDoorInfo door)
    {
        spawnObjectsOnPlace(door);
        door.objectsInDoor.RemoveAll(o => o == null);
        foreach (var thing in door.objectsInDoor) thing.Active = true;
    }

    void HideIfShut(closetDoorInfo door)
    {
        if (door.onlyOneDoor)
        {
            Hide(door);
            return;
        }

        // Counts this door and those it lists that aren't open, and needs that to be all of them.
        // With three doors, where A lists B and C, C still open gives 2 instead of 3 and
        // everything stays visible. A door missing from othersDoors isn't counted, so the list has
        // to name all the others.
        int shut = closetDoorList.Count(d => !d.opened && (d == door || door.othersDoors.Contains(d.doorTransform)));
        if (shut != closetDoorList.Count) return;

        foreach (var any in closetDoorList) Hide(any);
    }

    void Hide(closetDoorInfo door)
    {
        door.objectsInDoor.RemoveAll(o => o == null);
        foreach (var thing in door.objectsInDoor)
        {
            removeDeviceFromList(thing);
            thing.Active = false;
        }
    }

    public class objectToSpawInfo
    {
        public SceneObject objectToSpawn;
        public Transform positionToSpawn;
    }

    /// <summary>A door or a drawer.</summary>
    public class closetDoorInfo
    {
        public string Name;
        /// <summary>Metres a second for a drawer, ways a second for a door.</summary>
        public float openSpeed;
        public Transform doorTransform, openedPosition, rotatedPosition;
        public bool canBeOpened = true, canBeClosed = true;
        public bool opened, closed;
        /// <summary>Where it is going, or has gone.</summary>
        internal bool Opens;
        internal bool wasOpen;
        /// <summary>
        /// A door on its way open counts as open. Setting this only leaves a note in wasOpen, which
        /// OnStart acts on; a door set up as open needs no moving.
        /// </summary>
        [Kept] bool StandsOpen { get => Opens; set => wasOpen = value && !opened; }
        public List<SceneObject> objectsInDoor = [];
        /// <summary>Made when it is first opened.</summary>
        public bool spawnObjectsInsideAtStart;
        public List<objectToSpawInfo> objectToSpawInfoList = [];
        [RunTime] public bool objectsInsideSpawned;
        /// <summary>What is behind it can't be seen through the others.</summary>
        public bool onlyOneDoor;
        public List<Transform> othersDoors = [];
        public Sound openSound, closeSound;
        public AudioElement openAudioElement = new(), closeAudioElement = new();
        public bool useCloseRotationTransform;
        public Transform closeRotationTransform;
        public SoundSource mainAudioSource;
        [RunTime] public Vector3 originalPosition;
        [RunTime] public Quaternion originalRotation = Quaternion.Identity;
        [RunTime] public Routine doorMovement;
        [RunTime] public deviceStringAction deviceStringActionManager;
    }
}
