/*
 * Shows one state's icon at a time, chosen by name, with a sound if wanted. setCharacterStateIcon
 * hides the last icon, looks up the new state, notes the time and lets
 * checkCharacterStateIconForViewChange decide between head and screen. After each frame the
 * current state is taken away if its time is up; otherwise an icon over the head is turned by the
 * camera's position. currentCharacterState is null while no state is set. The frame step doesn't
 * look at the view, so whatever changes it must call checkCharacterStateIconForViewChange.
 */
using Qorvel.Audio;

namespace Qorvel;

/// <summary>Icons over a character that tell what goes on in him: that he wonders, or has seen somebody.</summary>
public class characterStateIconSystem : Behaviour
{
    public bool statesEnabled = true;
    /// <summary>Only the player himself is told, on his screen.</summary>
    public bool useIconsOnlyOnScreen;
    public List<characterStateInfo> characterStateInfoList = [];
    public SoundSource mainAudioSource;
    public playerController playerControllerManager;
    /// <summary>The main player's when empty.</summary>
    public Transform mainCameraTransform;

    [RunTime] public characterStateInfo currentCharacterState;

    float shownAt, looksAgain;

    public string currentCharacterStateName => currentCharacterState?.Name ?? "";

    protected override void OnStart()
    {
        foreach (var state in characterStateInfoList)
        {
            // A clip replaces the one in an existing element, and an element is made if there is
            // none; without a clip the element stays as it was set up.
            if (state.stateClip != null) (state.stateClipAudioElement ??= new()).clip = state.stateClip;
            // Follows the line above so that an element just made gets the source too.
            if (mainAudioSource != null) state.stateClipAudioElement?.audioSource = mainAudioSource;
            state.Show(false, false);
        }
    }

    protected override void OnAfterFrame()
    {
        if (currentCharacterState is not { } state) return;

        // With 3 seconds and an icon shown at 10, it goes in the first frame later than 13.
        if (state.hideAfterTime && Time.Now > shownAt + state.hideAfterTimeAmount) disableCharacterStateIcon();
        else if (state.iconGameObjectThirdPerson is { Active: true } icon)
        {
            // Reached only while an icon over the head is active, so no search runs for icons on
            // the screen.
            if (mainCameraTransform == null && Time.Now > looksAgain) FindCamera();
            // The direction runs from the camera to the icon; swapping the two would turn the icon
            // around.
            if (mainCameraTransform != null) icon.Transform.Rotation = Quaternion.Look(icon.Transform.Position - mainCameraTransform.Position);
        }
    }

    /// <summary>Where nobody plays, the whole scene is searched in vain.</summary>
    void FindCamera()
    {
        const float Looks = .5f;

        // Set before the search, so that one which finds nothing also waits half a second for the
        // next.
        looksAgain = Time.Now + Looks;
        mainCameraTransform = Qorvel_Utils.findMainPlayerCameraTransformOnScene();
    }

    /// <summary>One that shows already neither sounds nor lasts longer.</summary>
    public void setCharacterStateIcon(string stateName)
    {
        if (!statesEnabled || stateName == currentCharacterStateName) return;

        currentCharacterState?.Show(false, false);
        // The old icon is hidden already, so an unknown name leaves no icon and no current state.
        currentCharacterState = characterStateInfoList.Find(state => state.Name == stateName);
        if (currentCharacterState is not { } state) return;

        shownAt = Time.Now;
        checkCharacterStateIconForViewChange();
        if (state.useSound) AudioPlayer.PlayOneShot(state.stateClipAudioElement, SceneObject);
    }

    public void disableCharacterStateIcon()
    {
        currentCharacterState?.Show(false, false);
        currentCharacterState = null;
    }

    /// <summary>Through his own eyes nobody sees what is over his head.</summary>
    public void checkCharacterStateIconForViewChange()
    {
        if (playerControllerManager == null) currentCharacterState?.Show(true, true);
        else
        {
            // With a controller, exactly one place is chosen: third person, no device and
            // useIconsOnlyOnScreen off give Show(true, false); any one of the three the other way
            // gives Show(false, true).
            bool onScreen = useIconsOnlyOnScreen || playerControllerManager is { firstPersonActive: true } or { usingDevice: true };
            currentCharacterState?.Show(!onScreen, onScreen);
        }
    }

    public void enableCharacterStateSound(string characterStateName) => SetSound(characterStateName, true);
    public void disableCharacterStateSound(string characterStateName) => SetSound(characterStateName, false);

    void SetSound(string name, bool state)
    {
        // Reaches the first entry of that name. The flag is read when an icon comes up, so a sound
        // that plays already isn't stopped.
        if (characterStateInfoList.Find(info => info.Name == name) is { } found) found.useSound = state;
    }

    public class characterStateInfo
    {
        public string Name = "";
        /// <summary>Over his head, and on his own screen.</summary>
        public SceneObject iconGameObjectThirdPerson, iconGameObjectFirstPerson;
        /// <summary>Gone by itself after so many seconds.</summary>
        public bool hideAfterTime;
        public float hideAfterTimeAmount;
        public bool useSound;
        public Sound stateClip;
        public AudioElement stateClipAudioElement;

        internal void Show(bool overHead, bool onScreen)
        {
            iconGameObjectThirdPerson?.Active = overHead;
            iconGameObjectFirstPerson?.Active = onScreen;
        }
    }
}
