namespace HollowHunt;

/// <summary>The lights and the bell of one tram.</summary>
public sealed class TramLights : Behaviour
{
    /// <summary>Seconds for which they stay out, and metres within which a bell calls whoever hunts.</summary>
    const float Out = 20, Heard = 60;

    /// <summary>All that shines.</summary>
    public SceneObject shine;
    public Particles halo;

    float outUntil = float.NegativeInfinity;

    public void Ring()
    {
        Sounds.PlayAt(TramSounds.Bell, Transform.Position, 1, nearDistance: 6, farDistance: Heard);
        Tell();
    }

    public void GoOut()
    {
        outUntil = Time.Now + Out;
        shine.Active = false;
        Sounds.PlayAt(TramSounds.Switch, Transform.Position, 1, nearDistance: 4, farDistance: 30);
        Tell();
    }

    void Tell()
    {
        foreach (var hunter in SpawnManager.Instance?.monstersSpawned ?? [])
            if (hunter != null && hunter.Get<findObjectivesSystem>() is { } mind && !mind.isOnSpotted()
                && Vector3.Distance(hunter.Transform.Position, Transform.Position) < Heard) mind.Call(Transform.Position.WithY(0) + Transform.Forward);
    }

    protected override void OnFrame()
    {
        if (shine.Active || Time.Now < outUntil) return;

        shine.Active = true;
        halo.Stop();
        halo.Play();
    }
}

/// <summary>Whoever hides in a cab has the bells and lights of those far away in his hand.</summary>
public sealed class TramCabs : Behaviour
{
    /// <summary>Metres from where one gets in to his own tram's lights; seconds between two deeds, and for which he is told how.</summary>
    const float Own = 1.5f, Rests = 7, Tells = 7;

    /// <summary>Metres from which on a tram is far enough.</summary>
    const float Far = 28;

    /// <summary>How far a hand has to push.</summary>
    const float Pushed = .5f;

    playerComponentsManager player;
    List<TramLights> trams;
    bool isIn;
    float restsUntil;

    protected override void OnFrame()
    {
        trams ??= Scenes.FindAll<TramLights>();
        player ??= playerController.Played?.Get<playerComponentsManager>();
        if (player?.mainHideCharacterFixedPlaceSystemPlayerManagement is not { playerHiding: true } hiding)
        {
            isIn = false;
            return;
        }

        var cab = hiding.currentFixedHideSystem.Transform.Position;
        bool IsOwn(TramLights tram) => Vector3.Distance(tram.Transform.Position.WithY(cab.Y), cab) < Own;
        if (!isIn)
        {
            if (!trams.Exists(IsOwn)) return;

            isIn = true;
            player.mainUsingDevicesSystem.checkShowObjectMessage("Forward rings a tram far from here, back puts out its lights", Tells);
        }
        float push = player.mainPlayerInputManager.getPlayerMovementAxis().Y;
        if (MathF.Abs(push) < Pushed || Time.Now < restsUntil) return;

        restsUntil = Time.Now + Rests;
        var far = trams.FindAll(tram => Vector3.Distance(tram.Transform.Position, cab) > Far);
        var chosen = far[Chance.Range(0, far.Count)];
        if (push > 0) chosen.Ring();
        else chosen.GoOut();
    }
}
