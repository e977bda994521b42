namespace HollowHunt;

/// <summary>A fight in the arena: whom the player has chosen comes, as often as he wants; they count, fight until one side is left, and go again.</summary>
public class ArenaFight : Behaviour
{
    const int Most = 10, MostWaves = 5;

    /// <summary>Seconds of the count, and for which one can read how it ended.</summary>
    const int Counts = 3;
    const float Told = 3.5f;

    /// <summary>Seconds from when the last of a wave has fallen until the next one stands there, and until those come.</summary>
    const float Breathes = 3, StandsThere = 1;

    /// <summary>Metres from the middle to where each side begins, between two who stand side by side, and at which the player has left.</summary>
    const float Begins = 6, Apart = 1.5f, Left = 24;
    /// <summary>Seconds in which he can come back.</summary>
    const float Waits = 5;

    const string Mixed = "Mixed";

    public electronicDevice board;
    // what the board and the announcer show
    public readonly Label opponentsShown = new(), theirsShown = new(), wavesShown = new(), friendsShown = new(), oursShown = new(),
        called = new(), stands = new();
    public Label begins;

    static readonly string[] arms = [Mixed, .. Fighter.Arms.Keys];

    readonly List<Fighter> fighters = [];
    /// <summary>Everything to strike with that was there before.</summary>
    readonly HashSet<SceneObject> before = [];
    int opponents = 1, waves = 1, wave, friends, theirs = 1, ours = 1;
    Routine fight;

    public bool IsOn => fight is { IsRunning: true };

    static SceneObject Player => Qorvel_Utils.findMainPlayerOnScene();
    int Standing(bool isFriend) => fighters.Count(one => one != null && one.isFriend == isFriend && !one.Get<health>().dead);

    protected override void OnStart()
    {
        called.Text = stands.Text = "";
        Show();
    }

    public void ChangeOpponents(int by) => Change(ref opponents, by, 1, Most);
    public void ChangeWaves(int by) => Change(ref waves, by, 1, MostWaves);
    public void ChangeFriends(int by) => Change(ref friends, by, 0, Most);
    public void ChangeTheirWeapons(int by) => Turn(ref theirs, by);
    public void ChangeOurWeapons(int by) => Turn(ref ours, by);

    void Change(ref int number, int by, int least, int most)
    {
        number = Math.Clamp(number + by, least, most);
        Show();
    }

    void Turn(ref int chosen, int by)
    {
        chosen = (chosen + by + arms.Length) % arms.Length;
        Show();
    }

    void Show()
    {
        (opponentsShown.Text, friendsShown.Text) = ($"{opponents}", $"{friends}");
        wavesShown.Text = $"{waves}";
        (theirsShown.Text, oursShown.Text) = (arms[theirs], arms[ours]);
        begins.Text = IsOn ? "End it" : "Begin";
    }

    public void BeginOrEnd()
    {
        if (IsOn)
        {
            StopRoutine(ref fight);
            Clear();
            Show();
            return;
        }

        // before he lets go of the board, so that his view flies there
        TakePlace();
        board.cancelUseElectronicDevice();
        StartRoutine(ref fight, Fight());
        Show();
    }

    /// <summary>The player stands among his friends, whole, with his opponents before him.</summary>
    void TakePlace()
    {
        if (Player?.Get<playerController>() is not { driving: false, isDead: false } player) return;

        var (place, turn) = (Transform.ToWorldPoint(PlaceOf(friends / 2, friends + 1, isFriend: true)), Transform.Rotation);
        player.setPlayerVelocityToZero();
        player.setLastTimeFalling();
        player.Transform.SetPose(place, turn);
        player.playerCameraGameObject?.Transform.SetPose(place, turn);
        player.playerCameraGameObject?.Get<playerCamera>()?.setLookAngleValue(default);
        player.Get<health>().setHealthAmountOnMaxValue();
    }

    IEnumerator<Wait> Fight()
    {
        // those of the fight before may still be there
        Clear();
        wave = 1;
        foreach (var weapon in Weapons()) before.Add(weapon);
        for (int i = 0; i < Math.Max(opponents, friends); i++)
        {
            // one after the other, or the picture would stand still
            if (i < opponents) Call(theirs, false, i, opponents);
            if (i < friends) Call(ours, true, i, friends);
            Hold(true);
            yield return Wait.Frame;
        }
        for (int left = Counts; left > 0; left--)
        {
            called.Text = $"{left}";
            Sounds.Play(Tick, group: SoundGroup.Effects);
            for (float until = Time.Now + 1; Time.Now < until;)
            {
                Hold(true);
                yield return Wait.Frame;
            }
        }

        called.Text = "Fight!";
        Sounds.Play(Gong, group: SoundGroup.Effects);
        Hold(false);
        float begun = Time.Now, seen = Time.Now, rested = 0;
        while ((Standing(false) > 0 || wave < waves) && !applyDamage.checkIfDead(Player) && Time.Now < seen + Waits)
        {
            bool isAway = Player == null || Vector3.Distance(Player.Transform.Position, Transform.Position) > Left;
            if (!isAway) seen = Time.Now;
            if (isAway || rested == 0 && Time.Now > begun + 1) called.Text = isAway ? "Come back" : "";
            if (Standing(false) == 0)
            {
                if (rested == 0) called.Text = $"{Translation.Of("Wave")} {wave + 1}";
                if ((rested += Time.FrameTime) > Breathes)
                {
                    rested = 0;
                    wave++;
                    CallAgain();
                    for (float until = Time.Now + StandsThere; Time.Now < until;)
                    {
                        Hold(true);
                        yield return Wait.Frame;
                    }
                    called.Text = "";
                    Hold(false);
                    Sounds.Play(Gong, group: SoundGroup.Effects);
                }
            }
            bool hasFriends = friends > 0 || Standing(true) > 0;
            stands.Text = (waves > 1 ? $"{Translation.Of("Wave")}: {wave}/{waves}   " : "") + $"{Translation.Of("Opponents")}: {Standing(false)}"
                + (hasFriends ? $"   {Translation.Of("Friends")}: {Standing(true)}" : "");
            yield return Wait.Frame;
        }

        bool won = Standing(false) == 0, isDead = applyDamage.checkIfDead(Player);
        // the page of the dead says enough, and this would lie over it
        called.Text = won ? "Victory" : isDead ? "" : "You have left";
        stands.Text = $"{Translation.Of("Opponents")}: {opponents * wave - Standing(false)}/{opponents * waves}   {Time.Now - begun:0} s";
        Sounds.Play(won ? Won : Lost, group: SoundGroup.Effects);
        Hold(true);
        yield return Wait.Seconds(Told);
        Clear();
        fight = null;
        Show();
    }

    /// <summary>They face each other, the opponents at the far end.</summary>
    void Call(int arm, bool isFriend, int i, int of)
    {
        string weapon = arms[arm] == Mixed ? arms[1 + i % (arms.Length - 1)] : arms[arm];
        // the player stands among them
        var place = isFriend ? PlaceOf(i < of / 2 ? i : i + 1, of + 1, true) : PlaceOf(i, of, false);
        var (there, turn) = (Transform.ToWorldPoint(place), Transform.Angles.Y + (isFriend ? 0 : 180));
        SceneObject whole;
        if (isFriend)
        {
            whole = Fighter.Make(weapon, isFriend, there, turn);
            Yard.Reward(whole.GetBelow<Fighter>().SceneObject);
            Scenes.Current.Add(whole);
        }
        else
        {
            whole = Qorvel_PoolingSystem.Spawn(Challenger(weapon), there, Quaternion.Euler(0, turn, 0));
            whole.Get<Qorvel_PoolingElementAI>().spawnPoolObject();
        }
        fighters.Add(whole.GetBelow<Fighter>());
    }

    static readonly Dictionary<string, SceneObject> challengers = [];

    /// <summary>Who comes with such a weapon, and can come again.</summary>
    internal static SceneObject Challenger(string weapon)
    {
        if (challengers.TryGetValue(weapon, out var known)) return known;

        var (whole, who) = Fighter.Make(weapon, isFriend: false, default);
        Yard.Reward(who);
        Yielding.Give(who.Get<Fighter>());
        whole.Add(new Qorvel_PoolingElementAI
        {
            mainPoolGameObject = whole, mainPlayerController = who.Get<playerController>(), mainHealth = who.Get<health>(),
            mainRagdollActivator = who.Get<ragdollActivator>(), mainFindObjectivesSystem = who.Get<findObjectivesSystem>(),
            mainAINavMesh = who.Get<AINavMesh>(),
        });
        return challengers[weapon] = whole;
    }

    /// <summary>Those who lie there are taken away, and as many stand at the far end: the same ones, if nothing of theirs lies about.</summary>
    void CallAgain()
    {
        foreach (var one in fighters.FindAll(static one => one != null && !one.isFriend))
        {
            var whole = one.Transform.Parent.SceneObject;
            if (Fighter.KeepsWeapon(one.weapon)) whole.Get<Qorvel_PoolingElementAI>().despawnPoolObject();
            else whole.Destroy();
            fighters.Remove(one);
        }
        Tidy();
        for (int i = 0; i < opponents; i++) Call(theirs, false, i, opponents);
    }

    static Vector3 PlaceOf(int i, int of, bool isFriend) => new((i - (of - 1) / 2f) * Apart, .05f, isFriend ? -Begins : Begins);

    /// <summary>They wait, whomever they see.</summary>
    void Hold(bool state)
    {
        foreach (var one in fighters)
        {
            if (one == null || one.Get<health>().dead) continue;

            one.seeks = !state;
            one.Get<findObjectivesSystem>().setAIPausedState(state);
        }
    }

    /// <summary>What the player has taken from them stays his.</summary>
    void Clear()
    {
        called.Text = stands.Text = "";
        foreach (var one in fighters)
            if (one != null) one.Transform.Parent.SceneObject.Destroy();
        if (fighters.Count > 0) Tidy();
        fighters.Clear();
        before.Clear();
    }

    /// <summary>Takes away what lies about, and leaves what somebody has on him.</summary>
    void Tidy()
    {
        foreach (var weapon in Weapons())
            if (!before.Contains(weapon) && !IsHis(weapon) && weapon.GetAbove<Fighter>() == null) weapon.Destroy();
    }

    static bool IsHis(SceneObject weapon) => weapon.Get<grabPhysicalObjectMeleeAttackSystem>().currentCharacter == Player ||
        Player?.Get<meleeWeaponsGrabbedManager>() is { } carries && carries.meleeWeaponGrabbedInfoList.Exists(one => one.weaponStored == weapon);

    static IEnumerable<SceneObject> Weapons() => Scenes.FindAll<grabPhysicalObjectMeleeAttackSystem>(inactiveToo: true).Select(weapon => weapon.SceneObject);

    internal static readonly Sound
        Tick = new("arena counts", () => Wave.Tone(.3f, 523).Struck(.12f).With(Wave.Tone(.3f, 1046).Struck(.06f), .4f).Loud(-20).Samples),
        Gong = new("arena gong", () => Wave.Tone(2.6f, t => 196 + 4 * MathF.Exp(-t * 3)).With(Wave.Tone(2.6f, 311), .6f).With(Wave.Tone(2.6f, 523), .35f)
            .With(Wave.Tone(2.6f, 847), .2f).Struck(1.5f).Loud(-15).Samples),
        Won = new("arena won", () => Wave.Tone(1.4f, 392).Struck(.7f).With(Wave.Tone(1.4f, 494).Struck(.7f), .8f, .12f)
            .With(Wave.Tone(1.4f, 587).Struck(.7f), .8f, .24f).With(Wave.Tone(1.4f, 784).Struck(1), .9f, .36f).InRoom(.2f, .8f).Loud(-17).Samples),
        Lost = new("arena lost", () => Wave.Tone(1.8f, 220).Struck(.9f).With(Wave.Tone(1.8f, 208).Struck(.9f), .9f, .25f)
            .With(Wave.Tone(1.8f, 165).Struck(1.2f), .9f, .5f).InRoom(.2f, .9f).Loud(-18).Samples);
}
