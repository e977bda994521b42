namespace HollowHunt;

/// <remarks>Before the hunt somebody is to learn soon who is here, and in it to have a way out. All that is different for that stands here.</remarks>
public partial class Prompter
{
    sealed record Cues
    {
        /// <summary>Seconds without a sight of anybody after which one shows itself.</summary>
        public required float Quiet { get; init; }

        /// <summary>Metres to which anybody is seen: who doesn't know yet what to look for misses a figure at the end of a dark hall.</summary>
        public required float Far { get; init; }

        /// <summary>Metres within which one is a sight that is still on its way to where he sees it.</summary>
        public float OnItsWay { get; init; }

        /// <summary>Metres from him at which one comes into sight that turns up ahead.</summary>
        public required float FromAhead { get; init; }

        /// <summary>Seconds for which he runs on until one is there, who would else stand behind him.</summary>
        public float RunsOn { get; init; }

        /// <summary>Metres from which on nobody misses one who is elsewhere: he may not know yet what to listen for.</summary>
        public required float Unheard { get; init; }

        /// <summary>Nobody stands where he would shut him in.</summary>
        public bool LeavesWayOut { get; init; }

        /// <summary>Whoever was far away comes out of the nearest room, for he may soon look elsewhere, and is there again afterwards.</summary>
        public bool IsVisit { get; init; }

        /// <summary>He looks about at leisure, so neither side of a body shows round a corner.</summary>
        public bool HidesSides { get; init; }

        public required Func<Mind, bool> MayCome { get; init; }

        /// <summary>What one does who is seen, and whether nobody was for a while.</summary>
        public required Action<Mind, bool> IsSeen { get; init; }

        /// <summary>Sends somebody into his view.</summary>
        public required Action<Prompter> Send { get; init; }
    }

    static readonly Cues before = new()
    {
        Quiet = 6, Far = 15, FromAhead = AtTheDoor, RunsOn = 2, Unheard = 16, IsVisit = true, HidesSides = true,
        // also who is on his way already, or has waited in vain
        MayCome = static hunter => IsFree(hunter) || hunter.Now is Appears,
        IsSeen = static (hunter, _) =>
        {
            if (hunter.Now is Appears) hunter.State<Meets>().Greet();
        },
        Send = static prompter => prompter.SendSoonest(),
    };

    static readonly Cues inHunt = new()
    {
        Quiet = 12, Far = 27, OnItsWay = Near, FromAhead = Near, Unheard = 26, LeavesWayOut = true,
        MayCome = static hunter => IsFree(hunter) && hunter.State<Appears>().MayTry,
        IsSeen = static (hunter, afterQuiet) =>
        {
            if (afterQuiet && hunter.Distance > Close && hunter.Now is not Tracks) hunter.State<Stares>().For(Stands);
        },
        Send = static prompter => prompter.SendNearest(),
    };

    /// <summary>Seconds for which it stands when it is seen.</summary>
    const float Stands = 2.2f;

    /// <summary>Metres from which on there is time to stand when it is seen.</summary>
    const float Close = 4;

    /// <summary>Seconds after which whoever is on his way goes elsewhere if the player looks elsewhere.</summary>
    const float Patience = 4;

    /// <summary>Metres that one goes at most to be seen.</summary>
    const float Longest = 40;

    /// <summary>Whoever is on his way, or the nearest.</summary>
    void SendNearest()
    {
        var comes = Hunters.FirstOrDefault(static hunter => hunter.Now is Appears);
        if (comes?.State<Appears>() is { } told && (Time.Now < told.Since + Patience || Shows(eyes, told.Place))) return;

        comes ??= Hunters.Where(cues.MayCome).MinBy(WayFrom);
        if (comes != null && !Send(comes, Longest) && meetsFromAhead) ComeFromAhead(Longest);
    }

    /// <summary>Seconds after which another one comes before the hunt if the player looks elsewhere.</summary>
    const float PatienceBefore = 1.5f;

    /// <summary>Metres that one goes before the hunt while another one may be there sooner: he looks elsewhere after a moment.</summary>
    const float Soon = 12;

    /// <summary>Metres that one goes in a second on his way there.</summary>
    const float Runs = 4.6f;

    /// <summary>Whoever is there soonest, on foot or out of a room close by; a way from afar is better than nothing.</summary>
    void SendSoonest()
    {
        var told = Hunters.Where(static hunter => hunter.Now is Appears).ToList();
        if (told.Exists(static hunter => Time.Now < hunter.State<Appears>().Since + PatienceBefore)) return;

        float most = (sides.SecondsUntilHunt - Withdrawn) * Runs;
        var expected = told.Find(hunter => Shows(eyes, hunter.State<Appears>().Place));
        if (expected != null)
        {
            // while one comes from afar he may have got to where another is there sooner
            if (Vector3.Distance(expected.Transform.Position, expected.State<Appears>().Place) > Soon * expected.Share) ComeFromAhead(most);
            return;
        }

        // one is slow on open ground
        var all = Hunters.Where(cues.MayCome).OrderBy(hunter => WayFrom(hunter) / hunter.Share).ToList();
        if (!all.Exists(hunter => Send(hunter, MathF.Min(most, Soon) * hunter.Share)) && !ComeFromAhead(most))
            all.Exists(hunter => Send(hunter, most * hunter.Share));
    }
}
