/// <summary>A draw by lot: pictures roll past in every slot, then each slot keeps one.</summary>
public abstract class PopupDraw<TData, TSlot> : Popup where TData : DataAsset where TSlot : Behaviour
{
    public float rollDuration = 3, rollInterval = .1f;
    public AppearEffect buttonChangeAll, buttonContinue;
    public Sound rollSound, buttonAppearSound, monsterAppearSound;

    [RunTime] public List<TSlot> slots = [];

    protected bool isRolling;

    int together;
    float lastShown, lastButton;

    /// <summary>Until then whoever presses a button over and over to go on would ask for another draw.</summary>
    public bool IsDone => !isRolling;

    /// <summary>What was drawn, in the order of the slots.</summary>
    protected abstract List<TData> Drawn { get; }
    /// <summary>All that can be drawn.</summary>
    protected abstract List<TData> Catalogue { get; }
    /// <summary>No lot decides about it: it comes first. Null for none.</summary>
    protected virtual TData Certain => null;

    protected override void OnCreate()
    {
        base.OnCreate();
        slots = GetAllBelow<TSlot>(inactiveToo: true);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        isRolling = false;
        StartRollEffect();
    }

    public void StartRollEffect()
    {
        if (isRolling) return;

        (isRolling, isHurried) = (true, false);
        StartRoutine(Roll());
    }

    /// <summary>Does it once an ad was watched, if there is something to draw anew.</summary>
    public void ForAnAd(Action reward)
    {
        if (isRolling) return;

        // whoever is impatient after it goes on, and not to the next ad
        Interface.Select(WayOn);
        AttributaManager.SendEventOnclickBtnShowReward();
        if (AdManagerMedialink.Instance is { } ads) ads.ShowAds(reward);
        else reward();
    }

    /// <summary>Whoever plays by keys or gamepad picks or goes on with one button.</summary>
    SceneObject WayOn => (slots[0].Get<Button>() ?? buttonContinue.Get<Button>())?.SceneObject;

    /// <summary>Null when all are excluded.</summary>
    public TData GetRandomMonster(List<TData> excluded) => Chance.Pick([.. Catalogue.Except(excluded)]);

    /// <summary>Draws one slot anew; it keeps what it has when nothing else is left.</summary>
    public void ChangeAtIndex(int index)
    {
        if (GetRandomMonster(Drawn) is not { } other || index >= Drawn.Count) return;

        Drawn[index] = other;
        UpdateSlot(index);
    }

    /// <summary>Draws all slots anew, as far as others are left.</summary>
    public void ChangeAll()
    {
        List<TData> others = [.. Catalogue.Except(Drawn)];
        Utils.Shuffle(others);
        for (int i = 0; i < Math.Min(others.Count, slots.Count); i++)
            if (i < Drawn.Count) Drawn[i] = others[i];
            else Drawn.Add(others[i]);
        ShowDrawn();
    }

    public virtual void UpdateSlot(int index)
    {
        Display(slots[index], Drawn[index]);
        var transform = slots[index].Transform;
        Tween.StopAll(transform);
        transform.LocalScale = Vector3.One;
        transform.PunchScale(new(.2f), .3f, 5, .5f).Then(() => transform.LocalScale = Vector3.One);
        Sound();
    }

    /// <summary>Of several that are shown at once, each a little later and higher than the one before.</summary>
    void Sound()
    {
        const float later = .12f, higher = 1.06f;
        together = Time.Now == lastShown ? together + 1 : 0;
        lastShown = Time.Now;
        float pitch = MathF.Pow(higher, together);
        if (AudioSystem.Instance != null) Tween.After(this, later * together, () => Sounds.Play(monsterAppearSound, 1, pitch));
    }

    protected virtual void ShowDrawn()
    {
        for (int i = 0; i < Math.Min(slots.Count, Drawn.Count); i++) UpdateSlot(i);
    }

    protected abstract void Display(TSlot slot, TData data);
    protected abstract void PrepareSlot(TSlot slot);
    protected abstract void RollSlot(TSlot slot);
    protected virtual void EndRoll() { }
    protected abstract IEnumerable<Wait> ShowButtons();

    protected void Show(AppearEffect button)
    {
        button.DoEffect();
        // of those that come at once because somebody is in a hurry, one is heard
        if (Time.RealNow != lastButton) AudioSystem.Instance?.PlaySFX(buttonAppearSound);
        lastButton = Time.RealNow;
    }

    IEnumerator<Wait> Roll()
    {
        // whoever comes back from elsewhere finds the menu open
        while (IsCovered) yield return Wait.Frame;

        foreach (var slot in slots)
        {
            slot.SceneObject.Active = true;
            PrepareSlot(slot);
        }
        buttonChangeAll.Prepare();
        buttonContinue.Prepare();

        for (float elapsed = 0; elapsed < rollDuration; elapsed += rollInterval)
        {
            foreach (var slot in slots) RollSlot(slot);
            AudioSystem.Instance?.PlaySFX(rollSound);
            foreach (var wait in Unhurried(rollInterval)) yield return wait;
            if (isHurried) break;
        }
        EndRoll();

        // filled in place: whoever was given the list before sees the new draw
        Drawn.Clear();
        if (Certain is { } certain) Drawn.Add(certain);
        foreach (var _ in slots.Skip(Drawn.Count))
            if (GetRandomMonster(Drawn) is { } one) Drawn.Add(one);
        ShowDrawn();
        foreach (var wait in Unhurried(.5f)) yield return wait;

        foreach (var wait in ShowButtons()) yield return wait;
        isRolling = false;
        if (WayOn is { } first) Interface.Select(first, forKeys: true);
    }
}
