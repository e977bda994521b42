namespace HollowHunt;

/// <summary>Goes through the rooms: around the place where it has lost somebody, or for one who hides.</summary>
/// <remarks>The colder the trail, the wider it searches for him; but time always leads it nearer.</remarks>
public sealed class Searches : MindState
{
    /// <summary>How it goes where it has just lost somebody.</summary>
    const float Slowly = .6f;

    /// <summary>Seconds for which one that was sent out searches.</summary>
    const float Lasts = 8;

    /// <summary>Metres around where it lost him in which it goes through the rooms.</summary>
    const float Width = 14;

    /// <summary>Seconds for which one that only wanders searches, until it has been there.</summary>
    const float Longest = 40;

    /// <summary>Metres around a hidden player who was seen a moment ago.</summary>
    const float Warm = 9;

    /// <summary>Metres around a hidden player who wasn't seen.</summary>
    const float Cold = 44;

    /// <summary>Metres around a hidden player in which it searches after long.</summary>
    const float Least = 6;

    /// <summary>Metres by which that circle narrows in a second.</summary>
    const float Narrows = .35f;

    /// <summary>Metres around those places in which there are rooms to go through.</summary>
    const float Beyond = 4;

    Vector3 place;
    float until;
    int goals;

    bool HasLostSomebody => Time.Now < until && !mind.IsInEarnest && (errand.IsLedByIt || !legs.anyTargetToReach());

    public override bool IsDue => HasLostSomebody || mind.IsSentOut && mind.Prey is { } prey && !prey.isCharacterVisibleToAI();
    public override float Pace => HasLostSomebody ? MathF.Min(mind.FastestPace, Slowly) : mind.State<Stalks>().Pace;

    public void Around(Vector3 where)
    {
        senses.resetCheckingNoiseState();
        until = Time.Now + (mind.IsSentOut ? Lasts : Longest);
        errand.GoTo(place = where);
    }

    public override void Forget() => until = 0;

    public override void GoOn()
    {
        errand.LookAbout();
        if (!mind.IsSentOut) ListenThere();
        else if (HasLostSomebody) errand.GoThroughRooms(place, Width);
        else if (!errand.IsOnItsWay) LookForHidden(mind.Prey);
    }

    /// <summary>As after a noise; then it goes back to whatever it did.</summary>
    void ListenThere()
    {
        if (!errand.HasArrived) return;

        senses.checkNoisePosition(Here, 1, true, -1);
        if (senses.checkingNoiseActive) until = 0;
    }

    void LookForHidden(playerController prey)
    {
        var refuge = prey.Get<playerComponentsManager>().mainHideCharacterFixedPlaceSystemPlayerManagement?.currentFixedHideSystem?.Get<Hidden>();
        float within = mind.IsInEarnest ? Least : refuge == null ? Cold
            : MathF.Max(Least, (refuge.WasFollowed && Temper.Overlooks == 0 ? Warm : Cold)
                - Narrows * MathF.Max(refuge.SecondsOfSearch - Temper.Overlooks, 0));
        within = MathF.Max(within, mind.Astray);
        // in the end it opens them all
        if (++goals % Temper.Opens != 0 && !mind.IsInEarnest || !mind.State<LooksInside>().Choose(prey.Transform.Position, within))
            errand.GoThroughRooms(prey.Transform.Position, within + Beyond);
    }
}
