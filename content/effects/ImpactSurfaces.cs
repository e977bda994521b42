namespace HollowHunt;

/// <summary>What things can be made of, for those that hit them. Name one of them in a thing's <see cref="decalTypeInformation"/>.</summary>
public enum Stuffing { Wood, Metal, Concrete, Cloth, Flesh, Water, Earth }

/// <summary>The table of surfaces: what is heard, seen and left where a shot lands.</summary>
public static class ImpactSurfaces
{
    /// <summary>For a scene in which things are shot at.</summary>
    public static decalManager Manager()
    {
        decalManager table = new() { impactListInfo = [.. Enum.GetValues<Stuffing>().Select(Row)] };
        // the first shot may not halt the game
        if (Drawing.Painter != null) Background.Prepare(() => table.impactListInfo.ForEach(static row => row.impactSound.Prepare()));
        return table;
    }

    /// <summary>Says what a thing is made of.</summary>
    public static decalTypeInformation Of(Stuffing stuff, bool moves = false) => new() { impactDecalIndex = (int)stuff, parentScorchOnThisObject = moves };

    /// <summary>What flies off when it is hit.</summary>
    public static SceneObject ParticlesOf(Stuffing stuff) => Row(stuff).impactParticles;

    static decalManager.impactInfo Row(Stuffing stuff)
    {
        var (particles, marks, sound) = stuff switch
        {
            Stuffing.Wood => (Effects.HitWood, Marks.InWood, Impacts.Wood),
            Stuffing.Metal => (Effects.HitMetal, Marks.InMetal, Impacts.Metal),
            Stuffing.Concrete => (Effects.HitConcrete, Marks.InConcrete, Impacts.Stone),
            Stuffing.Cloth => (Effects.HitCloth, Marks.InCloth, Impacts.Cloth),
            Stuffing.Flesh => (Effects.HitFlesh, Marks.InFlesh, Impacts.Flesh),
            Stuffing.Water => (Effects.HitWater, [], Impacts.Water),
            _ => (Effects.HitEarth, Marks.InEarth, Impacts.Earth),
        };
        return new()
        {
            name = stuff.ToString(), impactSound = sound, impactParticles = particles, useRandomScorch = true, randomScorchList = [.. marks],
            useNoise = stuff is not Stuffing.Cloth and not Stuffing.Flesh,
        };
    }
}
