/*
 * Links a panel of light to a doorSystem: the panel shows text, colour and clips, and asks the
 * door to open after a delay. OnStart collects the door, images, clips and sounds that the other
 * methods work on. Whoever comes or leaves switches inside, and a use, or a comer if openOnTrigger
 * is set, leads through openCurrentDoor to Open, which starts the fade out and the delayed
 * opening. OnFrame then compares openingDoor with the real state of the door, and fades the panel
 * in again once the door is shut and nobody stands there.
 */
using Qorvel.Audio;

namespace Qorvel;

/// <summary>The panel of light in front of a door, which tells whether it is locked and opens it.</summary>
public class hologramDoor : Threshold
{
    public string unlockedText = "", lockedText = "";
    /// <summary>For whoever stands before a door that isn't locked.</summary>
    public string openText = "";
    /// <summary>Clips of the holograms, and of the rings in their middle while somebody is near.</summary>
    public string hologramIdle = "", hologramInside = "";
    /// <summary>Times a second that it could fade out, or change its colour.</summary>
    public float fadeHologramSpeed = 4;
    /// <summary>Seconds from the use until the door opens.</summary>
    public float openDelay;
    public Color lockedColor = Color.White;
    public SceneObject doorToOpen;
    public doorSystem doorManager;
    /// <summary>For whoever comes near, without being used.</summary>
    public bool openOnTrigger;
    public List<string> tagListToOpen = [];
    public Sound enterSound, exitSound, lockedSound, openSound;
    public AudioElement enterAudioElement = new(), exitAudioElement = new(), lockedAudioElement = new(), openAudioElement = new();
    public SoundSource audioSource;
    public bool useEventOnOpen;
    public EventList eventOnOpen = new();
    public List<Label> hologramText = [];
    public List<SceneObject> holograms = [], hologramCentralRing = [];

    [RunTime] public bool doorLocked;
    /// <summary>Somebody who can open it stands before it.</summary>
    [RunTime] public bool inside;
    /// <summary>It is hidden until the door has shut again.</summary>
    [RunTime] public bool openingDoor;
    /// <summary>
    /// Each image with the colour it had before any tint; its alpha is what a fade in returns to,
    /// so it must be recorded before the first recolouring.
    /// </summary>
    readonly List<(Graphic Part, Color Color)> parts = [];
    readonly List<ClipPlayer> hologramsAnimations = [], hologramsCentralRingAnimations = [];
    Routine openDoorCoroutine, changeTransparencyCoroutine, setHologramColorsCoroutine;
    /// <summary>
    /// The ring clip has been started for the present visit, so OnFrame does not start it again
    /// when it ends.
    /// </summary>
    bool insidePlayed;

    /// <summary>It fades in or out.</summary>
    public bool hologramOccupied => changeTransparencyCoroutine is { IsRunning: true };

    /// <summary>
    /// True from the accepted use until openDelay has passed; meanwhile the door may still be
    /// closed although openingDoor is set.
    /// </summary>
    bool Opens => openDoorCoroutine is { IsRunning: true };

    string RegularStateText => doorLocked ? lockedText : unlockedText;

    protected override void OnStart()
    {
        doorManager ??= doorToOpen?.Get<doorSystem>();
        if (this.Lacks(doorManager)) return;

        foreach (var hologram in holograms)
        {
            foreach (var image in hologram.GetAllBelow<Image>(inactiveToo: true)) parts.Add((image, image.Color));
            if (hologram.Get<ClipPlayer>() is { } clips) hologramsAnimations.Add(clips);
        }
        foreach (var ring in hologramCentralRing)
            if (ring.Get<ClipPlayer>() is { } clips) hologramsCentralRingAnimations.Add(clips);

        audioSource ??= Get<SoundSource>();
        foreach (var (element, sound)
            in new[] { (enterAudioElement, enterSound), (exitAudioElement, exitSound), (lockedAudioElement, lockedSound), (openAudioElement, openSound) })
        {
            // A sound set on the component replaces the clip of its element; without one the
            // element keeps its own.
            if (sound != null) element.clip = sound;
            if (audioSource != null) element.audioSource = audioSource;
        }

        // The lock of the door is read here once; later changes reach the panel through SetLocked,
        // which doesn't write to the door.
        doorLocked = doorManager.locked;
        setHologramText(RegularStateText);
        foreach (var (part, color) in parts) part.Color = Tinted(color);
        if (!doorManager.isDoorOpened()) return;

        // With the door open from the start the panel is hidden at once, and openingDoor is set to
        // match, or the first frame would begin a fade out.
        setHologramTransparencyAtOnce(true);
        openingDoor = true;
    }

    protected override void OnFrame()
    {
        // Asked for in each frame, but PlayAll passes over players that already run the clip, so
        // this only restarts one that has ended.
        if (!inside) PlayAll(hologramsAnimations, hologramIdle);
        else if (!insidePlayed)
        {
            foreach (var clips in hologramsAnimations) clips.Stop();
            PlayAll(hologramsCentralRingAnimations, hologramInside);
            insidePlayed = true;
        }
        // Nothing to do while the delay runs, when flag and door agree, or when the door has shut
        // but somebody still stands there. Without the first test, a door still closed during
        // openDelay would bring the panel back when nobody is near.
        if (Opens || openingDoor == !doorManager.isDoorClosed() || openingDoor && inside) return;

        // whoever else opens the door
        openingDoor = !openingDoor;
        startChangeTransparencyCoroutine(openingDoor);
    }

    protected override SceneObject WhoseIs(Collider part) => checkIfTagCanOpen(part.Tag) ? part.SceneObject : null;

    protected override void OnCome(SceneObject who)
    {
        doorManager.currentPlayerTransform = who.Transform;
        // A second comer becomes the door's current player too, but the greeting runs only for the
        // first.
        if (!inside) enteringDoor();
    }

    protected override void OnLeave(SceneObject who)
    {
        if (ActiveAndEnabled && !IsAnybodyInside) exitingDoor();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        // a fade ends here
        setHologramTransparencyAtOnce(openingDoor);
    }

    public bool checkIfTagCanOpen(string tagToCheck) => tagListToOpen.Contains(tagToCheck);

    public void activateDevice() => openCurrentDoor();

    public void openCurrentDoor()
    {
        // A use during a fade is dropped, not queued. A lift calls Open directly and so isn't held
        // up by this.
        if (!hologramOccupied) Open();
    }

    /// <summary>Opens or shuts the door for a lift, which waits for it whatever the panel shows.</summary>
    public void openHologramDoorByExternalInput()
    {
        // A door that is neither fully closed nor fully open is left alone, and so is a missing
        // one.
        if (doorManager?.isDoorClosed() == true) Open();
        else if (doorManager?.isDoorOpened() == true) doorManager.changeDoorsStateByButton();
    }

    public void lockHologram() => SetLocked(true);
    public void unlockHologram() => SetLocked(false);

    public void setHologramText(string newState)
    {
        foreach (var text in hologramText) text.Text = newState;
    }

    public void enteringDoor()
    {
        if (doorManager is null) return;

        inside = true;
        if (!doorLocked) setHologramText(openText);
        if (openingDoor || !doorManager.isDoorClosed()) return;

        playSound(doorLocked ? lockedAudioElement : enterAudioElement);
        if (openOnTrigger && !doorLocked) openCurrentDoor();
    }

    public void exitingDoor()
    {
        if (doorManager is null) return;

        inside = false;
        // With this set on the door, the text and the rings stay as they are, though inside is
        // already false.
        if (doorManager.disableDoorOpenCloseAction) return;

        setHologramText(RegularStateText);
        if (insidePlayed)
        {
            foreach (var clips in hologramsCentralRingAnimations)
            {
                if (clips[hologramInside] is not { } clip) continue;

                // The ring clip runs backwards from its end, so the time has to be set to its
                // length; PlayAll sets the speed to 1 again for the next visit.
                clips.Stop();
                (clip.Speed, clip.Time) = (-1, clip.Length);
                clips.Play(hologramInside);
            }
            insidePlayed = false;
        }
        if (!openingDoor) playSound(exitAudioElement);
    }

    /// <param name="state">Hidden.</param>
    public void setHologramTransparencyAtOnce(bool state)
    {
        foreach (var (part, color) in parts) part.Color = part.Color.WithAlpha(state ? 0 : color.A);
        foreach (var text in hologramText) text.Color = text.Color.WithAlpha(state ? 0 : 1);
    }

    /// <param name="state">Out.</param>
    public void startChangeTransparencyCoroutine(bool state)
    {
        stopChangeTransparency();
        // A colour change cut short here isn't lost, since Fade first gives the parts their final
        // tint.
        stopSetHologramColors();
        StartRoutine(ref changeTransparencyCoroutine, Fade(state));
    }

    public void stopChangeTransparency() => StopRoutine(ref changeTransparencyCoroutine);

    public void startSetHologramColorsCoroutine() => StartRoutine(ref setHologramColorsCoroutine, ChangeColors());
    public void stopSetHologramColors() => StopRoutine(ref setHologramColorsCoroutine);
    public void startOpenDoorCoroutine() => StartRoutine(ref openDoorCoroutine, OpenSoon());
    public void stopOpenDoor() => StopRoutine(ref openDoorCoroutine);

    public void playSound(AudioElement sound) => AudioPlayer.PlayOneShot(sound, SceneObject);

    void Open()
    {
        // Also refuses a second use during the delay, so sound and event come once for each
        // opening.
        if (doorLocked || doorManager?.isDoorClosed() != true || Opens) return;

        playSound(openAudioElement);
        openingDoor = true;
        startChangeTransparencyCoroutine(true);
        startOpenDoorCoroutine();
        // Called as soon as the use is accepted, before openDelay has passed.
        if (useEventOnOpen) eventOnOpen.Call();
    }

    void SetLocked(bool state)
    {
        doorLocked = state;
        setHologramText(inside && !state ? openText : RegularStateText);
        startSetHologramColorsCoroutine();
    }

    /// <summary>What it fades in a frame; without a speed all at once.</summary>
    float Step => fadeHologramSpeed > 0 ? fadeHologramSpeed * Time.FrameTime : 1;

    /// <summary>
    /// Keeps the alpha of the given colour, so that locking never changes how transparent a part
    /// is.
    /// </summary>
    Color Tinted(Color color) => doorLocked ? lockedColor.WithAlpha(color.A) : color;

    static void PlayAll(List<ClipPlayer> players, string name)
    {
        foreach (var clips in players)
        {
            if (clips.IsPlaying(name) || clips[name] is not { } clip) continue;

            clip.Speed = 1;
            clips.Play(name);
        }
    }

    IEnumerator<Wait> OpenSoon()
    {
        yield return Wait.Seconds(openDelay);
        doorManager.openDoorsIfClosed();
    }

    /// <summary>
    /// All alphas move by the same step until the steps add up to 1. At speed 4 and frames of 0.02
    /// seconds a step is 0.08, so it takes 13 frames; a part with a full alpha of 0.5 is done after
    /// 7.
    /// </summary>
    IEnumerator<Wait> Fade(bool isOut)
    {
        foreach (var (part, color) in parts) part.Color = Tinted(color).WithAlpha(part.Color.A);
        for (float share = 0; share < 1;)
        {
            yield return Wait.Frame;
            float step = Step;
            share += step;
            foreach (var (part, color) in parts) part.Color = part.Color.WithAlpha(Maths.MoveTowards(part.Color.A, isOut ? 0 : color.A, step));
            foreach (var text in hologramText) text.Color = text.Color.WithAlpha(Maths.MoveTowards(text.Color.A, isOut ? 0 : 1, step));
        }
    }

    /// <summary>
    /// Blends from the present colour, not the first one, with a growing share: at steps of 0.25
    /// there remain 0.75, 0.375, 0.094 and then 0 of the difference. The cap at 1 makes the last
    /// blend land exactly on the target. Each part keeps its present alpha, so a fade may run at
    /// the same time.
    /// </summary>
    IEnumerator<Wait> ChangeColors()
    {
        for (float share = 0; share < 1;)
        {
            yield return Wait.Frame;
            share = Math.Min(share + Step, 1);
            foreach (var (part, color) in parts) part.Color = Color.Lerp(part.Color, Tinted(color).WithAlpha(part.Color.A), share);
        }
    }
}
