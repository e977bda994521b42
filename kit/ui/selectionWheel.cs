using Qorvel.Audio;

namespace Qorvel;

/// <summary>A ring of pictures of which the player chooses one by pointing out of its middle: with the mouse, a stick, the arrow keys or a finger.</summary>
public abstract class selectionWheel : Behaviour
{
    public float rotationHUDSpeed = 20;
    public bool useBlurUIPanel = true;
    public bool slowDownTimeWhenMenuActive;
    public float timeScaleWhenMenuActive;
    public bool useSoundOnSlot;
    public Sound soundEffect;
    public AudioElement soundEffectAudioElement = new();
    public SoundSource mainAudioSource;
    public bool changeCurrentSlotSize;
    /// <summary>How large it becomes, and how fast.</summary>
    public float changeCurrentSlotMultiplier;
    public bool playerCanMoveStatePausedOnMenuOpened = true;
    public bool showDebugPrint;
    public bool usedByAI;

    /// <summary>Turns towards the pointer; the slot nearest to its tip is chosen.</summary>
    public Transform slotArrow, slotArrowIcon;

    public menuPause pauseManager;
    public playerController playerControllerManager;
    public timeBullet timeBulletManager;

    /// <summary>Of a slot that nobody points at.</summary>
    private protected float fullSize = 1;
    private protected bool touching, fingerPressingTouchPanel;
    private protected Vector2 initialTouchPosition, currentTouchPosition;

    float lastTimeTouching;
    bool slowsTime;
    Vector2 lean;
    Quaternion upright;
    Transform leaning;

    private protected abstract playerInputManager Hands { get; }

    private protected Vector2 Middle => new(slotArrow.Position.X, slotArrow.Position.Y);

    public void InitializeAudioElements()
    {
        if (mainAudioSource != null) soundEffectAudioElement.audioSource = mainAudioSource;
        if (soundEffect != null) soundEffectAudioElement.clip = soundEffect;
    }

    public void playSound(AudioElement sound) => AudioPlayer.PlayOneShot(sound, SceneObject);

    /// <summary>Called by its touch panel.</summary>
    public virtual void setTouchingMenuPanelState(bool state)
    {
        fingerPressingTouchPanel = state;
        pauseManager?.setIgnoreDisableTouchZoneListState(state);
    }

    public void setUsedByAIState(bool state) => usedByAI = state;

    /// <summary>For keys and gamepads, once what was moved has its new place: a long list scrolls to it.</summary>
    internal static IEnumerator<Wait> GoOnFrom(SceneObject slot)
    {
        Interface.Select(slot.GetBelow<Button>()?.SceneObject);
        yield return Wait.EndOfFrame;
        slot.GetAbove<ScrollView>()?.Show(slot.Get<Pane>());
    }

    /// <summary>A finger opens it that rests on the panel for so many seconds, and closes it as it is lifted.</summary>
    /// <returns>Whether none has just been lifted.</returns>
    private protected bool FollowFingers(float seconds, bool isOpen, Action<bool> open)
    {
        foreach (var finger in Fingers.Down)
        {
            currentTouchPosition = finger.Position;
            if (fingerPressingTouchPanel && !touching)
            {
                touching = true;
                initialTouchPosition = finger.Position;
                lastTimeTouching = Time.Now;
            }
            if (finger.Phase is TouchPhase.Ended or TouchPhase.Canceled)
            {
                if (touching) open(false);
                touching = fingerPressingTouchPanel = false;
                return false;
            }
            if (touching && !isOpen && Time.Now > lastTimeTouching + seconds) open(true);
        }
        return true;
    }

    /// <summary>A stick points by its direction, and whoever lets it go has still chosen.</summary>
    private protected void FollowPointer<T>(List<T> slots, T chosen) where T : wheelSlot
    {
        const float deflected = .5f;
        if (touching || Hands is not { } hands) return;

        if (!hands.LeavesKeyboard && Input.MouseMoved != default) currentTouchPosition = Input.MousePosition;
        else if (!hands.LeavesKeyboard) FollowArrows(slots, chosen);
        if (!hands.isUsingGamepad()) return;

        // the other one goes on walking
        var stick = hands.getRealMouseGamepadAxisInput();
        if (stick.Length() > deflected) currentTouchPosition = Middle + Vector2.Normalize(stick) * (Screen.Height / 4f);
    }

    /// <summary>From slot to slot, the right arrow with the clock.</summary>
    void FollowArrows<T>(List<T> slots, T chosen) where T : wheelSlot
    {
        int way = Input.WasPressed(KeyCode.RightArrow) || Input.WasPressed(KeyCode.DownArrow) ? 1
            : Input.WasPressed(KeyCode.LeftArrow) || Input.WasPressed(KeyCode.UpArrow) ? -1 : 0;
        if (way == 0) return;

        var shown = slots.FindAll(static slot => slot.slotActive);
        if (shown.Count == 0) return;

        int from = chosen != null ? shown.IndexOf(chosen) : shown.FindIndex(static slot => slot.Marker.Active);
        var place = shown[(Math.Max(from, 0) + way + shown.Count) % shown.Count].Picture.Transform.Position;
        currentTouchPosition = Middle + Vector2.Normalize(new Vector2(place.X, place.Y) - Middle) * (Screen.Height / 4f);
    }

    /// <summary>Turns the arrow to the pointer and leans the wheel towards it.</summary>
    /// <param name="degrees">That it leans, about the vertical and the horizontal axis.</param>
    /// <param name="least">Pixels that the pointer has moved before it counts.</param>
    /// <returns>The slot that is pointed at, if any.</returns>
    private protected T Point<T>(List<T> slots, Vector2 degrees, float least) where T : wheelSlot
    {
        Vector2 from = currentTouchPosition - Middle;
        slotArrow.LocalRotation = Quaternion.Euler(0, 0, MathF.Atan2(from.Y, from.X) * Maths.Degrees - 90);
        bool points = Vector2.Distance(currentTouchPosition, initialTouchPosition) > least;
        slotArrow.SceneObject.Active = points;
        if (!points) return null;

        // the wheel doesn't slow down with the game
        float passed = Time.RealFrameTime;
        Vector2 half = new Vector2(Screen.Width, Screen.Height) / 2;
        lean = Vector2.Lerp(lean, Vector2.Clamp((currentTouchPosition - half) / half, -Vector2.One, Vector2.One), Math.Clamp(passed * rotationHUDSpeed, 0, 1));
        leaning.LocalRotation = upright * Quaternion.Euler(degrees.Y * lean.Y, -degrees.X * lean.X, 0);

        T nearest = null;
        foreach (var slot in slots)
            if (slot.slotActive && (nearest == null || FromTip(slot) < FromTip(nearest))) nearest = slot;
        return nearest;
    }

    /// <summary>From where the wheel is by now.</summary>
    private protected void BeginToPoint()
    {
        if (!touching) initialTouchPosition = currentTouchPosition = Middle;
    }

    float FromTip(wheelSlot slot) => Vector3.Distance(slot.Picture.Transform.Position, slotArrowIcon.Position);

    /// <summary>The one that is pointed at now is larger than the one before, and heard.</summary>
    private protected void Enlarge(wheelSlot before, wheelSlot now)
    {
        if (changeCurrentSlotSize && before != null) Resize(before, 1, changeCurrentSlotMultiplier, true);
        if (changeCurrentSlotSize) Resize(now, changeCurrentSlotMultiplier, changeCurrentSlotMultiplier, true);
        if (useSoundOnSlot) playSound(soundEffectAudioElement);
    }

    /// <param name="speed">By which its scale changes in a second.</param>
    private protected void Resize(wheelSlot slot, float size, float speed, bool smooth)
    {
        StopRoutine(ref slot.sizeCoroutine);
        if (slot.Growing is not { } growing) return;

        var wanted = Vector3.One * (size * fullSize);
        if (smooth) StartRoutine(ref slot.sizeCoroutine, Steps());
        else growing.LocalScale = wanted;

        IEnumerator<Wait> Steps()
        {
            while (growing.LocalScale != wanted)
            {
                growing.LocalScale = Vector3.MoveTowards(growing.LocalScale, wanted, Time.RealFrameTime * speed);
                yield return Wait.Frame;
            }
        }
    }

    /// <summary>Takes the player's hands off the game and shows it, or the other way round.</summary>
    /// <param name="menuName">What the pause manager calls it.</param>
    private protected void Show(string menuName, SceneObject wheel, SceneObject behind, bool state)
    {
        if (leaning != wheel.Transform) (leaning, upright) = (wheel.Transform, wheel.Transform.LocalRotation);
        pauseManager?.openOrClosePlayerMenu(state, behind?.Transform, useBlurUIPanel);
        pauseManager?.setIngameMenuOpenedState(menuName, state, true);
        pauseManager?.enableOrDisablePlayerMenu(state, playerCanMoveStatePausedOnMenuOpened, false);
        wheel.Active = state;
        leaning.LocalRotation = upright;
        slotArrow.LocalRotation = Quaternion.Identity;
        lean = default;
        SlowDown(state && slowDownTimeWhenMenuActive && timeBulletManager is { timeBulletActivated: false });
    }

    // who has slowed it down himself wants it slow afterwards as well
    void SlowDown(bool state)
    {
        if (slowsTime == state) return;

        slowsTime = state;
        timeBulletManager?.setBulletTimeState(state, state ? timeScaleWhenMenuActive : 1);
    }

    /// <summary>One place on a wheel.</summary>
    public abstract class wheelSlot
    {
        public string Name = "";
        public SceneObject slot;
        /// <summary>Has its name written on it, where there is room.</summary>
        public Label nameText;

        [RunTime] public bool slotActive;
        internal Routine sizeCoroutine;

        /// <summary>Stays upright.</summary>
        internal abstract Image Picture { get; }
        /// <summary>Shown on the one that is chosen already.</summary>
        internal abstract SceneObject Marker { get; }
        /// <summary>Grows while it is pointed at.</summary>
        internal abstract Transform Growing { get; }
    }
}
