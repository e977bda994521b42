namespace HollowHunt;

/// <summary>A mount finds its own way over the ground: to whoever has called it, and from one smell to the next while nobody wants it.</summary>
sealed class Grazes : Behaviour
{
    /// <summary>Metres from where it was left, and between two places at which it puts its nose down.</summary>
    const float Strays = 5, Apart = 1.8f;

    /// <summary>Metres within which it looks up at somebody, and those from which on it has lost interest in him.</summary>
    const float Minds = 4, Ignores = 6;

    /// <summary>Shares of its pace: when it strays, and when it is called; and metres a second at which it as good as stands.</summary>
    const float Ambles = .3f, Comes = 1, Stands = .3f;

    /// <summary>Seconds with its nose on the ground, from one snuffle to the next, and those in which its head goes down or up.</summary>
    static readonly Vector2 sniffs = new(7, 16), snuffles = new(1.5f, 4);
    const float Bows = .7f;

    static readonly Sound nose = new("nose in the grass", 5, i =>
    {
        var all = Wave.Silence(.9f);
        for (int k = 0; k < 3 + i % 2; k++) all = all.With(Wave.Noise(.16f, i * 7 + k).Band(620 + 130 * k, 1.1f).Swell(.07f, .08f), 1, .04f + k * .2f);
        return all.Loud(-27).Samples;
    });

    public vehicleHUDManager hub;
    public Heeds ears;
    public animalAINavmesh way;

    readonly SoundSource muzzle = new() { NearDistance = 2.5f, FarDistance = 22 };
    Transform spot;
    Vector3 home;
    playerController body;
    Animator limbs;
    bool isFree, isDown;
    float until, nextSnuffle;

    protected override void OnCreate() => SceneObject.Add(new SceneObject("Muzzle") { Position = new(0, .4f, 1.5f), Parts = [muzzle] });

    protected override void OnStart()
    {
        (body, limbs) = (Get<playerController>(), Get<Animator>());
        SceneObject mark = new("Where it goes");
        Scenes.Current.Add(mark);
        spot = mark.Transform;
        way.Enabled = way.agent.Enabled = false;
    }

    protected override void OnDestroy() => spot?.SceneObject.Destroy();

    protected override void OnFrame()
    {
        bool free = !hub.isBeingDriven && !hub.destroyed;
        if (free != isFree) Free(free);
        if (!free) return;

        if (ears.Caller is { } caller)
        {
            Bow(false);
            Go(caller.Transform, Comes);
            home = Transform.Position;
        }
        else if (IsWatched || way.getCurrentTarget() is { } goal && goal != spot) Stop();
        else if (way.getCurrentTarget() == null) Sniff();
        else if (Time.Now > until) way.removeTarget();
    }

    /// <summary>Its legs are its own, or its rider's.</summary>
    void Free(bool state)
    {
        isFree = state;
        home = Transform.Position;
        Stop();
        way.Enabled = way.agent.Enabled = state;
        body.setPlayerNavMeshEnabledState(state);
        if (!state) way.disableOverrideInputValues();
    }

    void Stop()
    {
        Bow(false);
        way.removeTarget();
        until = Time.Now + Chance.Range(sniffs);
    }

    bool IsWatched => Qorvel_Utils.findMainPlayerOnScene() is { } who
        && Vector3.Distance(who.Transform.Position, Transform.Position) < (isDown || way.getCurrentTarget() != null ? Minds : Ignores);

    void Go(Transform where, float pace)
    {
        if (way.getCurrentTarget() != where)
        {
            way.setTarget(where);
            way.setTargetType(where != spot, where == spot);
        }
        way.enableCustomNavMeshSpeed(pace);
    }

    void Sniff()
    {
        if (body.mainRigidbody.Velocity.Length() > Stands) return;

        Bow(true);
        if (Time.Now > nextSnuffle)
        {
            nextSnuffle = Time.Now + Chance.Range(snuffles);
            muzzle.PlayOnce(nose);
        }
        if (Time.Now < until) return;

        var aside = Chance.InCircle * Strays;
        var to = home + new Vector3(aside.X, 0, aside.Y);
        if (Vector3.Distance(to, Transform.Position) < Apart || !way.agent.Map.Sample(to, 1, way.agent.AreaMask, out var ground)) return;

        spot.Position = ground.Position;
        Bow(false);
        Go(spot, Ambles);
        until = Time.Now + Chance.Range(sniffs) + Strays;
    }

    void Bow(bool state)
    {
        if (isDown == state) return;

        isDown = state;
        limbs.CrossFade(state ? Beast.Grazing : "Stand", Bows);
    }
}
