namespace HollowHunt.Bench;

/// <summary>Fights by the player's own keys, with each kind of weapon and in different ways: who wins, and how long it takes.</summary>
/// <remarks>After the room's name: how many fights of each kind, what he has in his hand and how he fights; "tell" for each movement of both.</remarks>
class Duels : Room
{
    const float Frame = 1 / 60f, Longest = 60;

    /// <summary>Seconds by which a hand is early or late.</summary>
    const float Unsure = .05f;

    /// <summary>How he fights whom, and how many of a hundred fights he should win at the least and at the most.</summary>
    static readonly (string Way, Skill Foe, float Least, float Most)[] ways =
        [
            ("clicks", Skill.Clumsy, 60, 100), ("clicks", Skill.Steady, 0, 40), ("waits", Skill.Steady, 45, 100), ("parries", Skill.Steady, 75, 100),
            ("nothing", Skill.Steady, 0, 0),
        ],
        // at three of them, and an archer at one
        shots = [("shoots", Skill.Steady, 50, 100), ("nothing", Skill.Steady, 0, 0)];

    /// <summary>Seconds for which blows may keep somebody from doing anything, as long as he stands.</summary>
    const float Held = 1.5f;

    readonly List<closeCombatSystem> foes = [];

    playerComponentsManager player;
    closeCombatSystem foe;
    Animator foeBody;
    bool fromWithin;

    // what was seen in all fights of a kind
    float nearest, held, longestHeld;
    int looks, faceless;
    readonly List<float> swings = [];
    Vector3 looked;

    public override void Measure()
    {
        int fights = Wishes.Length > 0 ? int.Parse(Wishes[0]) : 8;
        string weapon = Wishes.ElementAtOrDefault(1) ?? "", chosen = Wishes.ElementAtOrDefault(2) ?? "";
        foreach (string held in Duel.Weapons)
            foreach (var (way, foe, least, most) in Duel.IsShot(held) ? shots : ways)
                if (held.Contains(weapon) && way.Contains(chosen)) Measure(held, way, foe, fights, least, most);

        // through his eyes he sees whom he fights, and nothing but his hand turns the view
        fromWithin = true;
        foreach (string held in (string[])[Duel.BareHands, MeleeArms.Knives.Thing.Name])
        {
            if (!held.Contains(weapon) || !"eyes".Contains(chosen)) continue;

            Fight(held, "parries", Skill.Steady, Math.Min(fights, 8));
            Figure($"{held}, through his eyes: no face in the picture", 100f * faceless / Math.Max(looks, 1), 5, "%");
            swings.Sort();
            Figure($"{held}, through his eyes: how fast the view swings", swings[(int)(swings.Count * .98f)], 140, "deg/s");
        }
        fromWithin = false;
    }

    void Measure(string weapon, string way, Skill skill, int fights, float least, float most)
    {
        var (won, seconds, left) = Fight(weapon, way, skill, fights);
        string against = skill == Skill.Clumsy ? " at a clumsy one" : "";
        Within($"{weapon}, {way}{against}: {seconds / fights:0} s, {left / fights:0} left, {nearest:0.00} m", 100f * won / fights, least, most, "% won");
        if (longestHeld > Held) Figure($"{weapon}, {way}{against}: held by blows", longestHeld, Held, "s");
    }

    (int Won, float Seconds, float Left) Fight(string weapon, string way, Skill skill, int fights)
    {
        int won = 0;
        float seconds = 0, left = 0;
        nearest = 9;
        held = longestHeld = 0;
        looks = faceless = 0;
        swings.Clear();
        for (int i = 0; i < fights; i++)
        {
            Chance.Seed(i + 1);
            Begin(weapon, skill);
            float begun = Time.Now;
            while (Time.Now < begun + Longest && !player.mainHealth.dead && foe != null)
            {
                Look();
                if (Duel.IsShot(weapon)) Shoot(way, weapon);
                else Strike(way, weapon);
                GameLoop.Frame(Frame);
                Notice();
                if (foe.Get<health>().dead) Choose();
            }
            Free();
            seconds += Time.Now - begun;
            if (!player.mainHealth.dead && foe == null) won++;
            left += player.mainHealth.healthAmount;
        }
        return (won, seconds, left);
    }

    static readonly string[] staggers = [Clips.HitHigh.Name, Clips.HitLow.Name, Clips.HitFromLeft.Name, Clips.HitFromRight.Name, "Stagger Forward"];

    string told;

    void Tell(float far)
    {
        string now = $"{Doing(player),-20} {player.mainHealth.healthAmount,3:0}   {Doing(foe),-20} {foe.Get<health>().healthAmount,3:0}"
            + (foe.blockActive ? " covered" : "");
        if (now != told) Console.WriteLine($"{Time.Now,8:0.00}  {now}  {far:0.00} m");
        told = now;

        static string Doing(Component who)
        {
            var body = who.Get<Animator>();
            int layer = body.LayerIndex(Fighting.Layer);
            return body.NextState(layer).Name ?? body.CurrentState(layer).Name;
        }
    }

    void Notice()
    {
        float far = Vector3.Distance(player.Transform.Position, foe.Transform.Position);
        if (Wishes.Contains("tell")) Tell(far);
        if (!player.mainHealth.dead && !foe.Get<health>().dead) nearest = MathF.Min(nearest, far);
        held = player.mainPlayerActionSystem is { actionActive: true } does && staggers.Contains(does.currentActionName) ? held + Frame : 0;
        longestHeld = MathF.Max(longestHeld, held);
        if (!fromWithin) return;

        var eye = player.mainPlayerCamera.mainCamera;
        swings.Add(Vector3.Angle(looked, eye.Transform.Forward) / Frame);
        looked = eye.Transform.Forward;
        if (far > 2.5f || held > 0 || player.mainHealth.BlowsPass || foe.Get<health>() is { BlowsPass: true } or { dead: true }) return;

        looks++;
        var face = eye.WorldToViewport(foeBody.GetBone(Bone.Head).Position + Vector3.Up * .08f);
        if (face.Z < 0 || face.X is < 0 or > 1 || face.Y is < 0 or > 1) faceless++;
    }

    void Begin(string held, Skill skill)
    {
        Scenes.BuildList.Clear();
        Scenes.BuildList.Add(new("Duel", Duel.Build));
        Scenes.Load(0);
        Frames(.6f);
        player = Scenes.FindAll<playerComponentsManager>().Find(hub => !hub.mainPlayerController.usedByAI);
        Duel.Arm(player, held);
        Frames(1.2f);
        if (fromWithin) Tap(KeyCode.V);

        foes.Clear();
        foreach (var place in Duel.PlacesFor(held))
        {
            var opponent = Duel.Foe(place + new Vector3(Chance.Range(-.6f, .6f), 0, Chance.Range(-.5f, 1)), skill);
            foes.Add(opponent.GetBelow<closeCombatSystem>());
            Scenes.Current.Add(opponent);
        }
        Choose();
        pressed = nextClick = backUntil = 0;
        seen = null;
    }

    static void Tap(KeyCode key)
    {
        Devices.Press(key);
        Frames(.1f);
        Devices.Release(key);
        Frames(.5f);
    }

    /// <summary>The nearest of those who still stand.</summary>
    void Choose()
    {
        foe = foes.Where(one => !one.Get<health>().dead).MinBy(one => Vector3.Distance(one.Transform.Position, player.Transform.Position));
        foeBody = foe?.Get<Animator>();
    }

    static void Frames(float seconds)
    {
        for (float passed = 0; passed < seconds; passed += Frame) GameLoop.Frame(Frame);
    }

    // what he does

    float nextClick, backUntil, pressed;
    string seen;

    /// <summary>Aims at the breast of the nearest, shot by shot, and loads when he has to.</summary>
    void Shoot(string way, string weapon)
    {
        if (way == "nothing") return;

        Hold(KeyCode.Mouse1, true);
        bool fires = Time.Now > nextClick;
        // an arrow flies when the string is let go
        if (fires) nextClick = Time.Now + (weapon == Duel.Bow ? 1.9f : .3f);
        Hold(KeyCode.Mouse0, fires);
    }

    void Strike(string way, string held)
    {
        float far = Vector3.Distance(player.Transform.Position, foe.Transform.Position);
        bool back = Time.Now < backUntil;
        player.mainPlayerInputManager.overrideInputValues(0, back ? -1 : way != "nothing" && far > (held == "Fists" ? 1.5f : 2) ? 1 : 0, true);
        if (way == "nothing") return;

        var (blow, lands) = Coming();
        Hold(KeyCode.Mouse0, false);
        if (way == "clicks")
        {
            if (far < 2.4f) Click(.2f);
            return;
        }

        // whoever lies there can't be hurt
        bool open = !foe.blockActive && !foe.Get<health>().BlowsPass;
        // each blow is answered once
        string name = blow?.Name;
        if (name != null && name != seen) (seen, pressed) = (name, Time.Now + lands + Chance.Range(-Unsure, Unsure) - .11f);
        else if (name == null && Time.Now > pressed + .3f) seen = null;

        if (way == "parries")
        {
            Hold(KeyCode.Mouse1, seen != null && Time.Now >= pressed && Time.Now < pressed + .3f);
            if (seen == null && !back && far < 2.2f && open && Time.Now > pressed + .35f && Time.Now < pressed + 1.3f) Click(.4f);
        }
        // out of reach while a blow comes, and in again after it
        else if (seen != null) backUntil = pressed + .15f;
        else if (!back && far < 2.2f && open) Click(.45f);
    }

    void Click(float again)
    {
        if (Time.Now < nextClick) return;

        // no hand is a clock
        nextClick = Time.Now + again * Chance.Range(.8f, 1.6f);
        Hold(KeyCode.Mouse0, true);
    }

    /// <summary>The blow that he sees, and the seconds until it lands.</summary>
    (Blow Blow, float Lands) Coming()
    {
        if (!foe.combatPlaying) return default;

        int layer = foeBody.LayerIndex(Fighting.Layer);
        string coming = foeBody.NextState(layer).Name ?? foeBody.CurrentState(layer).Name;
        return Array.Find(Blow.All, blow => blow.Name == coming) is { } found && Time.Now - foe.lastTimeComboAttack < found.To
            ? (found, found.From - (Time.Now - foe.lastTimeComboAttack)) : default;
    }

    void Look()
    {
        // through his eyes the fight leads them
        if (fromWithin && Vector3.Distance(player.Transform.Position, foe.Transform.Position) < 3) return;

        var view = player.mainPlayerCamera;
        bool shoots = player.mainPlayerWeaponsManager.isUsingWeapons() || player.SceneObject.Get<bowSystem>().bowActive;
        var eye = shoots ? view.mainCamera.Transform : view.playerCameraTransform;
        var way = (foeBody.GetBone(Bone.Chest).Position - (shoots ? eye.Position : player.Transform.Position)).Normalized;
        float turn = Vector3.SignedAngle(eye.Forward.OnPlane(Vector3.Up), way.OnPlane(Vector3.Up), Vector3.Up),
            rise = shoots ? (MathF.Asin(way.Y) - MathF.Asin(eye.Forward.Y)) * Maths.Degrees : 0;
        view.setLookAngleValue(new(Math.Clamp(turn, -5, 5), shoots ? view.lookAngle.Y - Math.Clamp(rise, -3, 3) : 5));
    }

    void Free()
    {
        foreach (var key in (KeyCode[])[KeyCode.Mouse0, KeyCode.Mouse1]) Hold(key, false);
        player.mainPlayerInputManager.overrideInputValues(0, 0, false);
    }

    static void Hold(KeyCode key, bool down)
    {
        if (Input.IsHeld(key) == down) return;

        if (down) Devices.Press(key);
        else Devices.Release(key);
    }
}
