/*
 * Lists the crafting blueprints by kind of goods and builds the objects that placeable ones turn
 * into. All puts each entry together with Make, Raw or Found, and Takes and Stands add a crafting
 * time or an object to place. Placed supplies those objects: a crate that others can join, and a
 * lamp and a generator that share Machine with its two sockets. All builds everything anew each
 * time it is read, scene objects included.
 */
namespace HollowHunt;

/// <summary>How things are made, what mending them takes, and what is left of them.</summary>
static class Blueprints
{
    /// <summary>
    /// Ingredients and raw materials are matched by these texts, so both sides use the same
    /// constants.
    /// </summary>
    const string Plank = "Plank", Bar = "Iron Bar", Ore = "Iron Ore", Coal = "Coal";

    /// <summary>
    /// Needs at least one ingredient, as the first is what a broken thing yields. A Round Shield of
    /// 3 planks and 1 bar comes apart into 3 / 2 = 1 plank, and the single bar is lost. Broken it
    /// gives 1 plank, and mending takes 1 bar. A thing made of single parts, like the Bandage,
    /// comes apart into nothing.
    /// </summary>
    static craftingBlueprintInfoTemplate Make(string name, params (string Name, int Amount)[] from) => new()
    {
        Name = name, craftingIngredientObjectInfoList = [.. from.Select(Part)],
        // half of it is lost with the saw, and of a broken one nothing else is whole
        disassembleIngredientObjectInfoList = [.. from.Where(part => part.Amount > 1).Select(part => Part((part.Name, part.Amount / 2)))],
        brokenIngredientObjectInfoList = [Part(from[0] with { Amount = 1 })],
        repairIngredientObjectInfoList = [Part((Bar, 1))],
    };

    /// <summary>
    /// Changes the blueprint it is given and returns the same one, so that calls can be chained.
    /// </summary>
    static craftingBlueprintInfoTemplate Takes(this craftingBlueprintInfoTemplate made, float seconds)
    {
        (made.craftObjectInTime, made.timeToCraftObject) = (true, seconds);
        return made;
    }

    /// <param name="foot">Metres from its middle down to what it stands on.</param>
    static craftingBlueprintInfoTemplate Stands(this craftingBlueprintInfoTemplate made, SceneObject asWhat, float foot = 0)
    {
        made.useObjectToPlace = true;
        made.objectToPlace = asWhat;
        // For a crate the foot is .42 / 2 = .21, which raises it by half its height; lamp and
        // generator keep 0.
        made.objectToPlacePositionOffset = new(0, foot, 0);
        return made;
    }

    /// <summary>
    /// Has no ingredients, only what it can be turned into: 2 Iron Ore become 1 Iron Bar, while
    /// Coal and Plank become nothing further.
    /// </summary>
    static craftingBlueprintInfoTemplate Raw(string name, params processMaterialInfo[] becomes) =>
        new() { Name = name, isRawMaterial = true, processMaterialInfoList = [.. becomes] };

    /// <summary>Nobody makes it here, but it can be mended.</summary>
    static craftingBlueprintInfoTemplate Found(string name) =>
        new() { Name = name, isRawMaterial = true, repairIngredientObjectInfoList = [Part((Bar, 1))] };

    static craftingIngredientObjectInfo Part((string Name, int Amount) part) => new() { Name = part.Name, amountRequired = part.Amount };

    /// <summary>By the kinds of the goods.</summary>
    public static List<craftingBlueprintInfoTemplateData> All =>
    [
        Kind("Medicine", Make("Bandage", ("Rag", 1), ("Spirit", 1))),
        Kind("Tools", Make("Crate", (Plank, 4)).Stands(Placed.Crate(), Placed.High / 2), Make("Fuse", (Bar, 1))),
        Kind("Weapons", [Make("Cleaver", (Bar, 2), (Plank, 1)).Takes(4), Make("Boar Spear", (Plank, 2), (Bar, 1)).Takes(5),
            Make("Round Shield", (Plank, 3), (Bar, 1)).Takes(6), Make("Fire Axe", (Bar, 3), (Plank, 1)).Takes(8),
            .. from weapon in MeleeArms.All.Select(arm => arm.Thing).Concat(Firearms.All.Where(gun => gun.Lasts > 0).Select(gun => gun.Thing))
                where weapon.Name is not ("Cleaver" or "Boar Spear" or "Fire Axe")
                select Found(weapon.Name)]),
        Kind("Materials",
            Raw(Ore, new processMaterialInfo { materialProcessedName = Bar, materialAmountNeeded = 2, materialAmountToObtain = 1 }), Raw(Coal), Raw(Plank),
            Raw(Bar), Make("Work Lamp", (Bar, 1)).Stands(Placed.Lamp()), Make("Generator", (Bar, 4)).Stands(Placed.Generator())),
    ];

    static craftingBlueprintInfoTemplateData Kind(string name, params IEnumerable<craftingBlueprintInfoTemplate> blueprints) =>
        new() { Name = name, craftingBlueprintInfoTemplateList = [.. blueprints] };
}

/// <summary>Things as they stand where somebody has put them.</summary>
static class Placed
{
    /// <summary>Of a crate, in metres.</summary>
    public const float High = .42f;

    public static SceneObject Crate()
    {
        // The namespace is written out because the bare name means this method here.
        var crate = HollowHunt.Crate.Thing.MakeSolid();
        // The joint lies a whole crate height, .42, above the crate's origin, so that another can
        // be stacked there.
        SceneObject top = new("On top") { Position = new(0, High, 0) };
        crate.Add(top);
        crate.Add(new craftedObjectPlacedHelper { placesToJoin = [top.Transform] });
        crate.Add(ImpactSurfaces.Of(Stuffing.Wood));
        return crate;
    }

    public static SceneObject Lamp()
    {
        // Made before the machine, since both connection events below refer to it. The light
        // starts dark and burns only while the input is connected.
        setGameObjectActiveState light = new();
        SceneObject shines = new("Light") { Position = new(0, .3f, -.1f), Parts = [new Light { Color = Lamps.Warm, Intensity = 8, Range = 9 }, light] };
        shines.Active = false;
        var lamp = Machine(Fittings.Lamp, new simpleDeviceStationSystem
        {
            stationName = "Lamp", eventOnConnectInput = { { light.setActiveState, true } }, eventOnDisconnectInput = { { light.setActiveState, false } },
        }, .2f);
        lamp.Add(shines);
        return lamp;
    }

    /// <summary>
    /// Starts full, with 100 of 100. It connects to stations by their stationName, so "Lamp" must
    /// match the one set in Lamp, not the blueprint's "Work Lamp".
    /// </summary>
    public static SceneObject Generator() => Machine(Fittings.Generator, new energyStationSystem
    {
        stationName = "Generator", energyName = "Current", maxEnergyAmount = 100, currentEnergyAmount = 100, stationToConnectNameList = ["Lamp"]
    }, .3f);

    static SceneObject Machine(Thing thing, craftingStationSystem station, float high)
    {
        // Must exist before the sockets, because Socket hangs each of them on it.
        var machine = thing.MakeSolid();
        (station.inputSocket, station.outputSocket) = (Socket(true), Socket(false));
        machine.Add(station);
        machine.Add(new craftedObjectPlacedHelper());
        machine.Add(ImpactSurfaces.Of(Stuffing.Metal));
        return machine;

        craftingSocket Socket(bool isInput)
        {
            // The cable starts out disabled, so an unconnected machine shows none.
            LineRenderer line = new()
            {
                Material = Stuffs.Glow(new Color(.9f, .55f, .15f) * 2), StartWidth = .02f, EndWidth = .02f, Enabled = false, CastsShadows = false
            };
            craftingSocket socket = new() { isInputSocket = isInput, mainLineRenderer = line };
            machine.Add(new SceneObject(isInput ? "Input" : "Output") { Position = new(0, high, 0), Parts = [line, socket] });
            return socket;
        }
    }
}
