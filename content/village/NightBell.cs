namespace HollowHunt;

/// <summary>Hangs by the tree. Who rings it stays out for the night.</summary>
public class NightBell : Behaviour
{
    /// <summary>Seconds until whoever rang leaves, and from when on it gets dark around him.</summary>
    const float Rings = 2.2f, Darkens = 1;

    /// <summary>Degrees of its first swing, and how soon they die away; and swings in a second: it hangs straight again at the end.</summary>
    const float Swings = 34, Calms = .35f, Often = 2.5f / Rings;

    /// <summary>Metres from the ground to the axle on which it hangs.</summary>
    const float High = 2.55f;

    /// <summary>Seconds until he has come to himself, and for which he reads where his things are.</summary>
    const float Comes = 3, Reads = 7;

    static readonly Material brass = new() { Surface = SurfaceKind.Metal, Color = new(.8f, .6f, .25f), Metal = .8f, Shine = .6f };

    static readonly Sound ringing = new("night bell",
        () => Signals.Strings([196, 294, 392, 523], 3.2f, t => MathF.Min(1, t * 30) * MathF.Exp(-t * 1.1f)).InRoom(.3f, 2.4f).Loud(-17).Samples);

    /// <summary>Tells the errand that ends once somebody has been out for a night.</summary>
    public setMissionSubObjectiveStateRemotelySystem rung;

    /// <summary>Things of his lie in the chest, and he hasn't been told yet.</summary>
    [Kept] public bool hasPutAway;

    /// <summary>Nights that he had been out for when he rang; -1 since he is back.</summary>
    [Kept] public int nightsBefore = -1;

    /// <summary>Over the signs on the screen, which shine by themselves.</summary>
    readonly Image dark = new() { Color = Color.Clear, TakesPointer = false };

    Routine home;
    SceneObject ringer, hung;
    Atmosphere air;
    float bright;
    bool rings;

    /// <param name="errand">By its number in the village.</param>
    public static void Put(Site at, int errand)
    {
        foreach (int side in (int[])[-1, 1])
            at.Block(Stuffs.Oak, new(side * .7f, 1.3f, 0), new(.16f, 2.6f, .16f), Ground.Wood)
                .Rod(Stuffs.Oak, new(side * .7f, 2.1f, 0), new(side * .25f, 2.55f, 0), .08f);
        at.Box(Stuffs.Oak, new(0, 2.62f, 0), new(1.9f, .16f, .2f));
        var hung = at.At(0, High, 0).Moving("Hung", static own => own
            .Tube(brass, new(0, -.5f, 0), new(0, -.2f, 0), .24f, .15f, 16).Ball(brass, new(0, -.19f, 0), new(.3f, .2f, .3f), 14)
            .Tube(brass, new(0, -.55f, 0), new(0, -.49f, 0), .27f, .24f, 16).Rod(Stuffs.Dark, new(0, -.5f, 0), new(0, -1.25f, 0), .02f)
            .Ball(Stuffs.Dark, new(0, -.57f, 0), new(.08f), 8));
        NightBell bell = new() { hung = hung, rung = new() { missionScene = Neighbours.Own, missionID = errand, subObjectiveName = "Bell" } };
        at.Put(new("Rung") { bell.rung });
        at.Put(new("Nightfall") { new Canvas { Order = 39 }, new SceneObject("Dark") { Pane.Fill(-4, -4, -4, -4), bell.dark } });
        at.Prepare(ringing).Device("Bell", "Stay out tonight", bell, bell.setCurrentPlayer, bell.Ring);
    }

    protected override void OnStart()
    {
        if (nightsBefore >= 0) StartRoutine(ref home, BeBack());
    }

    /// <summary>However he came home. Whoever has turned round or given up hasn't been out.</summary>
    IEnumerator<Wait> BeBack()
    {
        yield return Wait.Seconds(Comes);
        var morning = Scenes.Find<MorningAfter>();
        yield return Wait.Until(() => morning is not { IsRead: true });

        var player = Qorvel_Utils.findMainPlayerOnScene();
        if (NightsOf(player) > nightsBefore) rung.addSubObjectiveCompleteRemotely();
        if (hasPutAway) player.Get<usingDevicesSystem>().checkShowObjectMessage("What you didn't take along lies in Irma's chest.", Reads);
        (nightsBefore, hasPutAway) = (-1, false);
        KeptByDay.Gains();
    }

    static int NightsOf(SceneObject who) => (int)who.Get<playerStatsSystem>().getStatValue(Nights.Out);

    public void setCurrentPlayer(SceneObject player) => ringer = player;

    public void Ring()
    {
        if (rings || ringer == null) return;

        rings = true;
        ringer.Get<usingDevicesSystem>()?.removeDeviceFromListExternalCall(SceneObject);
        Sounds.Play(ringing, 1, group: SoundGroup.Effects);
        Swing();
        // by then he may have let go of it
        var who = ringer;
        Tween.After(this, Rings, () => Leave(who));
    }

    void Swing()
    {
        var still = hung.Transform.LocalRotation;
        air = Scenes.Find<Atmosphere>();
        bright = air.Exposure;
        Tween.Run(this, 0, Rings, Rings, age =>
        {
            float swing = Swings * MathF.Sin(age * Often * MathF.Tau) * MathF.Exp(-age * Calms);
            hung.Transform.LocalRotation = still * Quaternion.Euler(swing, 0, 0);
            float left = Math.Clamp((Rings - age) / (Rings - Darkens), 0, 1);
            air.Exposure = bright * left;
            dark.Color = Color.Black.WithAlpha(1 - left);
        });
    }

    void Leave(SceneObject who)
    {
        rings = false;
        // whoever doesn't get away has his light back
        air.Exposure = bright;
        dark.Color = Color.Clear;
        if (who.Get<playerController>().isDead || !KeptLife.Now.Keep()) return;

        // whoever rings again at once hasn't been welcomed yet
        if (nightsBefore < 0) nightsBefore = NightsOf(who);
        hasPutAway |= Newcomer.EmptyBag(who);
        KeptLife.Now.Keep();
        air.Exposure = 0;
        dark.Color = Color.Black;
        MainMenu.StayOut(gameManager.Instance.ownSlot, HuntScene.NameOf(Village.Map));
    }
}
