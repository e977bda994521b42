namespace HollowHunt.Bench;

/// <summary>Fights by the player's own keys, with each kind of weapon and in different ways: who wins, and how long it takes.</summary>
/// <remarks>After the room's name: how many fights of each kind, what he has in his hand and how he fights.</remarks>
class Duels : Room
{
    const float Frame = 1 / 60f, Longest = 60;

    /// <summary>Seconds by which a hand is early or late.</summary>
    const float Unsure = .05f;

    /// <summary>How he fights whom, and how many of a hundred fights he should win at the least and at the most.</summary>
    static readonly (string Way, Skill Foe, float Least, float Most)[] ways =
    [
        ("clicks", Skill.Clumsy, 60, 100), ("clicks", Skill.Steady, 0, 70), ("waits", Skill.Steady, 30, 100), ("parries", Skill.Steady, 70, 100),
        ("nothing", Skill.Steady, 0, 0),
    ];

    playerComponentsManager player;
    closeCombatSystem foe;
    Animator foeBody;

    public override void Measure()
    {
        int fights = Wishes.Length > 0 ? int.Parse(Wishes[0]) : 8;
        string weapon = Wishes.ElementAtOrDefault(1) ?? "", chosen = Wishes.ElementAtOrDefault(2) ?? "";
        foreach (string held in (string[])["Fists", .. MeleeArms.All.Select(arm => arm.Thing.Name)])
            foreach (var (way, foe, least, most) in ways)
                if (held.Contains(weapon) && way.Contains(chosen)) Measure(held, way, foe, fights, least, most);
    }

    void Measure(string held, string way, Skill skill, int fights, float least, float most)
    {
        int won = 0;
        float seconds = 0, left = 0, nearest = 9;
        for (int i = 0; i < fights; i++)
        {
            Chance.Seed(i + 1);
            Begin(held, skill);
            float begun = Time.Now;
            while (Time.Now < begun + Longest && !player.mainHealth.dead && !foe.Get<health>().dead)
            {
                Look();
                Fight(way, held);
                GameLoop.Frame(Frame);
                nearest = MathF.Min(nearest, Vector3.Distance(player.Transform.Position, foe.Transform.Position));
            }
            Free();
            seconds += Time.Now - begun;
            if (!player.mainHealth.dead && foe.Get<health>().dead) won++;
            left += player.mainHealth.healthAmount;
        }
        string against = skill == Skill.Clumsy ? " at a clumsy one" : "";
        Within($"{held}, {way}{against}: {seconds / fights:0} s, {left / fights:0} left, {nearest:0.00} m", 100f * won / fights, least, most, "% won");
    }

    void Begin(string held, Skill skill)
    {
        Scenes.BuildList.Clear();
        Scenes.BuildList.Add(new("Duel", Build));
        Scenes.Load(0);
        Frames(.6f);
        player = Scenes.FindAll<playerComponentsManager>().Find(hub => !hub.mainPlayerController.usedByAI);
        if (held == "Fists") player.Get<Fighter>().RaiseOrLower();
        else
        {
            player.mainPlayerStatesManager.setPlayerModeByName("Melee Weapons");
            player.mainMeleeWeaponsGrabbedManager.checkMeleeWeaponToUse(held, false);
        }
        Frames(1.2f);

        var opponent = AiTemplate.Make(Neighbour.Creature);
        var character = opponent.Transform.Children[0].SceneObject;
        character.Get<Animator>().Machine = Neighbour.Creature.AllStates;
        Fighting.Think(character, skill);
        Fighting.Offer(character);
        character.Transform.SetLocalPose(new(0, 0, 4), Quaternion.Euler(0, 180, 0));
        Scenes.Current.Add(opponent);
        (foe, foeBody) = (character.Get<closeCombatSystem>(), character.Get<Animator>());
        pressed = nextClick = backUntil = 0;
        seen = null;
    }

    static IEnumerable<SceneObject> Build()
    {
        var abilities = Capability.With(new HollowHunt.Belongings(), new Carrying(), new CloseCombat(), new FireWeapons(), new HollowHunt.Looks(),
            new MeleeWeapons());
        var factions = Factions.Make();
        factions.factionList[1].relationWithFactions[0].relation = factionSystem.relationType.enemy;
        var duelist = PlayerTemplate.Make(fromBehind: true, capabilities: abilities);
        return
        [
            new("Floor") { Position = new(0, -.5f, 0), Parts = [new BoxCollider { Size = new(60, 1, 60) }] }, new("Ground") { new NavSurface() },
            new("Factions") { factions }, new("Surfaces") { ImpactSurfaces.Manager() }, Controls.Manager(abilities), duelist,
        ];
    }

    static void Frames(float seconds)
    {
        for (float passed = 0; passed < seconds; passed += Frame) GameLoop.Frame(Frame);
    }

    // what he does

    float nextClick, backUntil, pressed;
    string seen;

    void Fight(string way, string held)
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

        // each blow is answered once
        string name = blow?.Name;
        if (name != null && name != seen) (seen, pressed) = (name, Time.Now + lands + Chance.Range(-Unsure, Unsure) - .11f);
        else if (name == null && Time.Now > pressed + .3f) seen = null;

        if (way == "parries")
        {
            Hold(KeyCode.Mouse1, seen != null && Time.Now >= pressed && Time.Now < pressed + .3f);
            if (seen == null && !back && far < 2.2f && !foe.blockActive && Time.Now > pressed + .35f && Time.Now < pressed + 1.3f) Click(.4f);
        }
        // out of reach while a blow comes, and in again after it
        else if (seen != null) backUntil = pressed + .15f;
        else if (!back && far < 2.2f && !foe.blockActive) Click(.45f);
    }


    void Click(float again)
    {
        if (Time.Now < nextClick) return;

        nextClick = Time.Now + again;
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
        var view = player.mainPlayerCamera;
        float turn = Vector3.SignedAngle(view.playerCameraTransform.Forward.OnPlane(Vector3.Up),
            (foe.Transform.Position - player.Transform.Position).OnPlane(Vector3.Up), Vector3.Up);
        view.setLookAngleValue(new(Math.Clamp(turn, -5, 5), 5));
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
