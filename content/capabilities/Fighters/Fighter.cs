namespace HollowHunt;

/// <summary>Somebody of the AI who fights for the player or against him, with whatever he was given.</summary>
/// <remarks>Friends are where players are and their opponents where hunters are, so that nobody finds or strikes his own side.</remarks>
public class Fighter : Behaviour
{
    public const string Fists = "Fists", Covered = "Shield", Sparks = "Spark";

    /// <summary>How each weapon is given to somebody who has a mind, and how he is taught to fight with it.</summary>
    public static readonly Dictionary<string, Action<SceneObject, Skill>> Arms = new()
    {
        [Fists] = static (who, skill) => FistMind.Give(who, skill),
        [Axe.Thing.Name] = With(MeleeArms.Axe), [Spear.Thing.Name] = With(MeleeArms.Spear), [Sledgehammer.Thing.Name] = With(MeleeArms.Sledgehammer),
        [HuntingKnife.Pair.Name] = With(MeleeArms.Knives), [Cleaver.Thing.Name] = With(MeleeArms.Cleaver),
        [Sabre.Thing.Name] = With(MeleeArms.Sabre), [Covered] = With(MeleeArms.Cleaver, shield: true),
        [Sparks] = static (who, skill) => SparkMind.Give(who, skill),
        [WaveMind.Shock] = WaveMind.Give, [BowMind.Bow] = BowMind.Give,
    };

    /// <summary>Who falls with any other lets it drop.</summary>
    public static bool KeepsWeapon(string weapon) => weapon is Fists or Sparks or WaveMind.Shock or BowMind.Bow;

    static Fighter()
    {
        foreach (var gun in Firearms.ForAll) Arms.Add(gun.Thing.Name, (who, skill) => GunMind.Give(who, skill, gun));
    }

    static Action<SceneObject, Skill> With(MeleeArm arm, bool shield = false) => (who, skill) => ArmedMind.Give(who, arm, skill, shield);

    /// <summary>Seconds from one look for an opponent to the next, and metres within which he knows where they are.</summary>
    const float Looks = .5f, Knows = 60;

    /// <summary>Those who take part; hunters and boards to shoot at have nothing to do with it.</summary>
    static readonly string[] fighting = [Factions.Friends, Factions.Challengers, Factions.Survivors];

    public string weapon = Fists;
    public bool isFriend;
    /// <summary>Goes to the nearest opponent by himself; else he fights whom he sees, hears or meets.</summary>
    public bool seeks;

    float next;

    public static Made Make(string weapon, bool isFriend, Vector3 place, float heading = 0, Skill skill = null)
    {
        var who = isFriend ? Survivor.Friend : Survivor.Challenger;
        var (whole, character) = AiTemplate.Make(who);
        character.Get<Animator>().Machine = who.AllStates;
        character.Get<characterFactionManager>().factionName = isFriend ? Factions.Friends : Factions.Challengers;
        FightOnly(character);
        if (isFriend) ChangeSides(character);
        LifeBar.Show(character, who.Title);
        if (!isFriend) Thoughts.Show(character);
        Arms[weapon](character, skill);
        SpareFriends(character, isFriend);
        if (!isFriend) Fighting.Offer(character);
        Company.Give(character);
        if (weapon == Fists) Grapples.Teach(character);
        Fighter fighter = new() { weapon = weapon, isFriend = isFriend };
        character.Add(fighter);
        character.Get<findObjectivesSystem>().eventToSendRemovedTarget = new() { character.Get<FightMind>().Lose };
        character.Transform.SetLocalPose(place, Quaternion.Euler(0, heading, 0));
        return new(whole, character);
    }

    /// <summary>He neither searches rooms nor stalks anybody, and goes where he is sent.</summary>
    static void FightOnly(SceneObject character)
    {
        character.Get<Mind>().DestroyNow();
    }

    static void ChangeSides(SceneObject character)
    {
        character.Tag = Qorvel_Utils.getFriendTag();
        const int theirs = 1 << GameLayers.Hunters;
        foreach (var part in character.GetAllBelow<Transform>(inactiveToo: true).Select(part => part.SceneObject))
            if (part.Layer == GameLayers.Hunters) part.Layer = GameLayers.Characters;
            else if (part.Layer == GameLayers.Senses) part.Layer = GameLayers.Lookout;
        var mind = character.Get<findObjectivesSystem>();
        mind.layerToCheckTargets = theirs;
        mind.layerMask = mind.layerToCheckRaycastToViewTarget = GameLayers.Ground | theirs;
    }

    /// <summary>He was an opponent, and is a friend from now on, which his coat shows.</summary>
    public void Join()
    {
        isFriend = true;
        ChangeSides(SceneObject);
        SpareFriends(SceneObject, isFriend: true);
        if (Get<playerController>().characterMeshGameObject?.Get<SkinnedMeshRenderer>() is { } coat) coat.Meshes = Survivor.Friend.Meshes;
    }

    static void SpareFriends(SceneObject character, bool isFriend)
    {
        int theirs = 1 << (isFriend ? GameLayers.Hunters : GameLayers.Characters), own = 1 << character.Layer;
        if (character.Get<closeCombatSystem>() is { } hands)
        {
            hands.layerMaskToDamage = theirs;
            hands.udpateHitCombatInfo();
        }
        if (character.Get<playerWeaponsManager>() is { } guns)
            guns.targetToDamageLayer = guns.customLayerToCheck = Firearm.Targets & ~own;
        if (character.Get<otherPowers>() is { } powers) powers.layerToDamage = powers.shootsettings.targetToDamageLayer = Firearm.Targets & ~own;
        if (character.Get<grabbedObjectMeleeAttackSystem>() is { } blades)
            (blades.useCustomLayerToDetectSurfaces, blades.customLayerToDetectSurfaces) = (true, Firearm.Targets & ~own);
    }

    protected override void OnFrame()
    {
        if (!seeks || Time.Now < next) return;

        next = Time.Now + Looks;
        var mind = Get<findObjectivesSystem>();
        // whoever searches for somebody doesn't know where he is
        if (!mind.AIPaused && !mind.onSpotted && Get<FightMind>().Now is not LooksForHim && FindOpponent() is { } opponent) mind.enemyAlert(opponent);
    }

    SceneObject FindOpponent()
    {
        var faction = Get<characterFactionManager>();
        if (!faction.factionManagerAssigned) return null;

        SceneObject nearest = null;
        float least = Knows;
        foreach (var other in faction.factionManager.characterFactionManagerList)
        {
            if (other == null || !fighting.Contains(other.factionName) || !faction.isCharacterEnemy(other.factionName)
                || !other.SceneObject.ActiveInScene || applyDamage.checkIfDead(other.SceneObject)) continue;

            float far = Vector3.Distance(other.Transform.Position, Transform.Position);
            if (far < least) (nearest, least) = (other.SceneObject, far);
        }
        return nearest;
    }
}
