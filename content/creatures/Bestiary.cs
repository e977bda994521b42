/*
 * Gathers the hunting creatures into one fixed list by reading Creature from each class named
 * there. Filling it can set off those classes' static initialisers, so none of them should read
 * Monsters while it initialises.
 */
namespace HollowHunt;

/// <summary>All that hunt.</summary>
public static class Bestiary
{
    public static readonly Creature[] Monsters =
    [
        Hindsight.Creature, Curtsey.Creature, Pip.Creature, Neighbour.Creature, Porter.Creature, Choir.Creature, Bundle.Creature, Tallow.Creature,
        MrsWatt.Creature, Gaggle.Creature, Footman.Creature, Underfoot.Creature, Heel.Creature, Brolly.Creature, Upright.Creature, HoldStill.Creature,
        WashDay.Creature, MrsPardon.Creature, Tuft.Creature, Census.Creature, Mothering.Creature, Subtenant.Creature,
        Damp.Creature, HitherAndYon.Creature, Downbeat.Creature, Inchmeal.Creature,
    ];
}
