namespace HollowHunt;

/// <summary>An empty place, somebody who knows how to fight, and one weapon against him. With guns there are three of him.</summary>
public static class Duel
{
    public const string BareHands = "Fists", Bow = "Bow", ShieldAndCleaver = "Shield";

    public static readonly SceneRecipe WithFists = Of(BareHands), WithAxe = Of(MeleeArms.Axe.Thing.Name), WithSpear = Of(MeleeArms.Spear.Thing.Name),
        WithHammer = Of(MeleeArms.Sledgehammer.Thing.Name), WithKnives = Of(MeleeArms.Knives.Thing.Name), WithCleaver = Of(MeleeArms.Cleaver.Thing.Name),
        WithShield = Of(ShieldAndCleaver), WithBow = Of(Bow), WithPistol = Of(Firearms.Pistol.Thing.Name), WithShotgun = Of(Firearms.Shotgun.Thing.Name),
        WithRifle = Of(Firearms.Rifle.Thing.Name);

    /// <summary>Everything that one can fight with.</summary>
    public static readonly string[] Weapons =
        [BareHands, .. MeleeArms.All.Select(arm => arm.Thing.Name), ShieldAndCleaver, .. Firearms.ForAll.Select(gun => gun.Thing.Name), Bow];

    public static bool IsShot(string weapon) => weapon == Bow || Array.Exists(Firearms.All, gun => gun.Thing.Name == weapon);

    /// <summary>Where his opponents begin: a gun has three, and an arrow takes its time.</summary>
    public static Vector3[] PlacesFor(string weapon) =>
        !IsShot(weapon) ? [new(0, 0, 4)] : weapon == Bow ? [new(0, 0, 11)] : [new(-3, 0, 11), new(0, 0, 11), new(3, 0, 11)];

    static SceneRecipe Of(string weapon) => new($"Duel: {weapon}", () =>
    {
        SceneObject[] parts = [.. Stage.Day(), .. Build()];
        Array.Find(parts, part => part.Name == "Player").GetBelow<playerComponentsManager>().SceneObject.Add(new Armed { weapon = weapon });
        // one sees him come before his first blow lands
        Vector3 farther = IsShot(weapon) ? default : new(0, 0, 4);
        return [.. parts, .. PlacesFor(weapon).Select(place => Foe(place + farther))];
    });

    /// <summary>The player and what he stands on, without anybody to fight.</summary>
    public static IEnumerable<SceneObject> Build()
    {
        var abilities = Skills;
        return
        [
            new("Ground") { Position = new(0, -.5f, 0), Parts = [new BoxCollider { Size = new(60, 1, 60) }] }, .. Around(abilities),
            PlayerTemplate.Make(fromBehind: true, capabilities: abilities),
        ];
    }

    /// <summary>All that he may fight with.</summary>
    internal static Capability[] Skills => Capability.With(new Carrying(), new CloseCombat(), new FireWeapons(), new MeleeWeapons(), new Archery());

    /// <summary>What a place needs for a fight: sides, ways, keys, and things that sound as they are hit.</summary>
    internal static IEnumerable<SceneObject> Around(Capability[] abilities)
    {
        var factions = Factions.Make();
        factions.factionList[1].relationWithFactions[0].relation = factionSystem.relationType.enemy;
        return
        [
            new("Ways") { new NavSurface() }, new("Factions") { factions }, new("Surfaces") { ImpactSurfaces.Manager() }, Controls.Manager(abilities),
        ];
    }

    public static SceneObject Foe(Vector3 place, Skill skill = null)
    {
        var (opponent, character) = AiTemplate.Make(MrLong.Creature);
        LifeBar.Show(character, MrLong.Creature.Title);
        character.Get<Animator>().Machine = MrLong.Creature.AllStates;
        FistMind.Give(character, skill);
        Fighting.Offer(character);
        character.Transform.SetLocalPose(place, Quaternion.Euler(0, 180, 0));
        return opponent;
    }

    /// <summary>Puts a weapon into the hands of somebody who has just come.</summary>
    public static void Arm(playerComponentsManager who, string weapon)
    {
        if (weapon == BareHands) who.SceneObject.Get<FightingHands>().RaiseOrLower();
        else if (weapon == Bow) who.SceneObject.Get<BowBearer>().TakeOrPutAway();
        else if (IsShot(weapon)) who.mainPlayerWeaponsManager.checkWeaponToSelectOnQuickAccessSlots(weapon, true);
        else
        {
            who.mainPlayerStatesManager.setPlayerModeByName("Melee Weapons");
            bool covered = weapon == ShieldAndCleaver;
            who.mainMeleeWeaponsGrabbedManager.checkMeleeWeaponToUse(covered ? MeleeArms.Cleaver.Thing.Name : weapon, false);
            if (covered) who.mainMeleeWeaponsGrabbedManager.equipShield(Shield.Thing.Name);
        }
    }

    internal sealed class Armed : Behaviour
    {
        public string weapon;

        protected override void OnStart() => StartRoutine(Take());

        IEnumerator<Wait> Take()
        {
            yield return Wait.Seconds(.6f);
            Arm(Get<playerComponentsManager>(), weapon);
        }
    }
}
