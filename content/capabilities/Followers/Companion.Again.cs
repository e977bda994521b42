/*
 * Puts a companion back into a scene beside his leader or at the place where he was left, with his
 * health and weapons. GoOnWith and GoOnWaiting are the two ways in; both make the leader his
 * partner and end with Offer. GoOnAs works independently of them and compares the saved weapons
 * with what Weapons finds on him now.
 */
namespace HollowHunt;

/// <summary>Whoever goes on with a saved game, or comes into another scene, finds him as he left him.</summary>
partial class Companion
{
    public void GoOnWith(SceneObject leader)
    {
        // Room starts right behind the leader and then tries 40 degrees to either side, 80 and so
        // on. Places within a metre of a companion are refused. If none suits, he stays where he
        // is but still joins.
        var others = Scenes.FindAll<Companion>();
        if (Room(leader, -leader.Transform.Forward, Heel, CaughtUp - Heel, place => !others.Exists(one => Vector3.Distance(one.Transform.Position, place) < 1))
            is { } room) PutTo(room);
        mind.addPlayerAsPartner(leader);
        Offer();
    }

    public void GoOnWaiting(SceneObject leader, Vector3 place, bool hides)
    {
        // He is moved first, because StandHere is told no place.
        PutTo(place);
        mind.addPlayerAsPartner(leader);
        StandHere();
        now = hides ? Commands.Hide : Commands.Wait;
        Offer();
    }

    /// <summary>What he has to fight with, by name.</summary>
    public List<string> Weapons
    {
        get
        {
            var hub = Get<playerComponentsManager>();
            List<string> all = [];
            if (hub.mainPlayerWeaponsManager is { } guns)
                all.AddRange(guns.weaponsList.Where(static gun => gun.weaponEnabled).Select(static gun => gun.getWeaponSystemName()));
            if (hub.mainMeleeWeaponsGrabbedManager is { } blades)
                all.AddRange(blades.meleeWeaponGrabbedInfoList.Where(static blade => blade.carryingWeapon).Select(static blade => blade.Name));
            return all;
        }
    }

    /// <param name="life">0 for all of it.</param>
    /// <param name="weapons">null for those that he begins with.</param>
    public void GoOnAs(float life, List<string> weapons)
    {
        var hub = Get<playerComponentsManager>();
        // Health is changed by the difference: with 100 now and 40 saved, -60 is added.
        if (life > 0) hub.mainHealth.addHealth(life - hub.mainHealth.healthAmount);
        // An empty list is not the same as null: it takes all his weapons away.
        if (weapons == null) return;

        // With A and B on him and B and C saved, this loop takes A and the next gives C. Weapons
        // builds a new list whenever it is read, so unequipping doesn't disturb the loop.
        foreach (string lost in Weapons.Except(weapons))
            if (hub.mainPlayerWeaponsManager?.getIKWeaponSystem(lost) != null) hub.mainPlayerWeaponsManager.unequipWeapon(lost, false, false);
            else hub.mainMeleeWeaponsGrabbedManager.unEquipMeleeWeapon(lost, dropWeaponObject: false);
        foreach (string found in weapons.Except(Weapons))
            if (hub.mainPlayerWeaponsManager?.checkIfWeaponCanBePicked(found) == true)
                hub.mainPlayerWeaponsManager.equipWeapon(found, initializingInventory: true, equippingDualWeapon: false, "", "");
            else hub.mainMeleeWeaponsGrabbedManager?.equipMeleeWeapon(found, checkIfWeaponNotFound: false);
    }

    void PutTo(Vector3 place)
    {
        legs.placeAIOnNewPosition(place);
        // The steps he had still to follow began at his former place.
        footsteps.Forget();
    }
}
