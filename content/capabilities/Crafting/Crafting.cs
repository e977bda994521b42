/*
 * Gives a player the means to make things and put them into the world. Give adds the placement
 * system, the crafting system, the menus for crafting and trading and a BuildingHands, and links
 * them by events. Keys maps input to the placement system or to BuildingHands, and Moves names the
 * animations for the work. BuildingHands begins and ends placing and turns what the placement
 * system reports into short messages for the player.
 */
using static Qorvel.inputManager;

namespace HollowHunt;

/// <summary>Things that one makes, out of what one has mined, sawn, smelted or bought, and puts into the world.</summary>
sealed class Crafting : Capability
{
    public static readonly SceneRecipe Recipe = new("Workshop",
        () => Yard.Build(new Crafting(), new Belongings(), new Carrying(), new CloseCombat(), new FireWeapons { BeginsWithPistol = false },
            new MeleeWeapons(), new Looks(), new SavedGames(), new Guide()));

    /// <summary>
    /// A mask of two layers; shifts bind tighter than the bar. If the layers were 3 and 5, it would
    /// be 8 | 32 = 40.
    /// </summary>
    const int People = 1 << GameLayers.Characters | 1 << GameLayers.Hunters;

    public override string Name => "Workshop";
    public override string Hint => "Strike the rock, smelt the ore, and make something of it";

    /// <summary>
    /// Several bindings share buttons with other actions and are kept apart by During, so a new one
    /// needs the right state as well as a free key. The targets are looked up when Pressed is
    /// called, so the character must have its crafting system by then.
    /// </summary>
    public override KeyAction[] Keys =>
    [
        new(KeyNames.Crafting, KeyCode.Insert)
        {
            During = While.Playing | While.Pages, Pressed = c => new() { c.mainCraftingUISystem.openOrCloseMenuFromTouch }
        },
        new("Put things up, or stop", KeyCode.F10) { During = While.Hands, Pressed = c => new() { c.SceneObject.Get<BuildingHands>().BeginOrEnd } },
        new("Leave it at that", KeyCode.None, joystickButtons.B)
        {
            During = While.ToPlace, OnPad = While.WithBumper, Pressed = c => new() { c.SceneObject.Get<BuildingHands>().BeginOrEnd }
        },
        new("Put it there", KeyCode.Mouse0, joystickButtons.RightTrigger)
        {
            During = While.ToPlace, Pressed = c => new() { Of(c).inputConfirmToPlaceObject }
        },
        new("Another thing", KeyCode.Tab, joystickButtons.Y) { During = While.ToPlace, Pressed = c => new() { Of(c).inputSelectNextObjectForPlacement } },
        new("Lead a cable", KeyCode.K, joystickButtons.RightDPadX) { During = While.ToPlace, Pressed = c => new() { Of(c).inputCheckConnectStationInput } },
        new("Turn it", KeyCode.R, joystickButtons.RightBumper)
        {
            During = While.ToPlace, Pressed = c => new() { { Of(c).inputRotateObjectToRightOrLeft, true } }
        },
        new("Take it back", KeyCode.Mouse1, joystickButtons.LeftTrigger)
        {
            During = While.ToPlace, Pressed = c => new() { Of(c).inputConfirmToTakeObjectBackToInventory }
        },
        new("Cut the cables", KeyCode.L, joystickButtons.LeftDPadX) { During = While.ToPlace, Pressed = c => new() { Of(c).inputCheckRemoveStationInput } },
    ];

    /// <summary>
    /// The names are looked up as text, so they must stay as they are. Both clips lead on to
    /// "Nothing", which frees the body again.
    /// </summary>
    public override Moves Moves(Creature who) => new()
    {
        Meanwhile =
        [
            new("Craft On Workbench", Clips.AtTheBench) { Next = [new("Nothing", .2f) { After = .95f }] },
            new("Craft Simple Object", Clips.PutTogether) { Next = [new("Nothing", .2f) { After = .9f }] },
        ],
    };

    static craftingPlacementSystem Of(playerComponentsManager character) => character.mainCraftingSystem.mainCraftingPlacementSystem;

    /// <summary>
    /// The order counts. The hands come first because the events name their methods, placing comes
    /// before the crafting system that refers to it, and CraftMenu.Make needs that system on the
    /// character.
    /// </summary>
    public override void Give(playerComponentsManager character, SceneObject player)
    {
        BuildingHands hands = new();
        // GameLayers.Ground is used as a mask as it stands, whereas the layers of People are
        // numbers that had to be shifted. The ground and people are both obstacles, so nothing can
        // be put up inside somebody.
        craftingPlacementSystem placing = new()
        {
            layerToPlaceObjects = GameLayers.Ground, layerToTakeObjectsBack = GameLayers.Ground, maxRaycastDistance = 7,
            maxSurfaceAngleToPlaceObjects = 12, layerForObstacles = GameLayers.Ground | People,
            materialWhereItFits = new(Shader.Glowing) { Color = new(.5f, 1.5f, .9f, .8f) },
            materialWhereItDoesnt = new(Shader.Glowing) { Color = new(1.7f, .35f, .2f, .8f) },
            eventOnEnablePlacement = { hands.PutWeaponsAway }, eventOnObjectDoesntFit = { hands.SayNoRoom },
            eventOnObjectIsStoodOn = { hands.SayStoodOn }, eventOnObjectShutsIn = { hands.SayShutIn },
            eventOnNothingLeftToPlace = { hands.SayNothingLeft }, eventOnStationsConnected = { hands.SayConnected },
            eventOnStationsNotConnected = { hands.SayNotConnected }, eventOnLineTaken = { hands.SayLeadOn }, eventOnNoStationAhead = { hands.SayLookAtOne },
        };
        character.Add(placing);
        character.Add(new craftingSystem
        {
            craftingSystemEnabled = true, mainCraftingPlacementSystem = placing, useAnimationOnCraftObjectAnywhere = true,
            useAnimationOnCraftObjectOnWorkbench = true,
            eventToStopUsingWorkbenchOnDamageReceived = { character.mainUsingDevicesSystem.checkIfStopUseDevice },
        });
        character.Add(hands);
        player.Add(CraftMenu.Make(character));
        player.Add(ShopMenu.Make(character));
        // Possible only after CraftMenu.Make, which adds the craftingUISystem. The notice of the
        // menu is on its page, so this failure is told through the hands instead.
        character.SceneObject.Get<craftingUISystem>().eventOnWorkFailedUnseen.Add(hands.SayUnmade);
    }

    public override Corner Corner => new(20, 17, WorkshopCorner.Build);
}

/// <summary>What a player's hands do about it.</summary>
public class BuildingHands : Behaviour
{
    /// <summary>
    /// Set in OnStart and used by BeginOrEnd and Say, so neither may be called before that.
    /// </summary>
    playerComponentsManager who;

    protected override void OnStart() => who = Get<playerComponentsManager>();

    /// <summary>
    /// One method for both directions: the state before the call decides which is meant, and the
    /// keys for beginning and for leaving both come here.
    /// </summary>
    public void BeginOrEnd()
    {
        bool begins = !who.mainCraftingSystem.IsPlacing;
        who.mainCraftingSystem.setPlacementActiveStateExternally(begins);
        // Asking to begin doesn't mean it happened, so the state is read again. If it was off, was
        // asked to go on and is still off, the player is told why; ending, or a beginning that
        // worked, stays silent here.
        if (!begins || who.mainCraftingSystem.IsPlacing) return;

        // Tells the two reasons apart: placing is paused at this spot, or else there is nothing to
        // put up.
        if (who.mainCraftingSystem.mainCraftingPlacementSystem.isPlacementActivePaused()) SayKeptFree();
        else Say("You have nothing to put up.");
    }

    /// <summary>Nobody builds with a gun in his hand.</summary>
    public void PutWeaponsAway() => Qorvel_Utils.drawOrHolsterWeapon(SceneObject, false, "", true);

    public void SayNoRoom() => Say("There is no room for it.");
    public void SayStoodOn() => Say("Something stands on it.");
    /// <summary>
    /// The reason comes with the event and is added as it is, so it should be a sentence of its
    /// own.
    /// </summary>
    public void SayUnmade(string why) => Say("Nothing came of your work. " + why);
    public void SayKeptFree() => Say("This place is kept free.");
    public void SayNothingLeft() => Say("That was the last one.");
    public void SayConnected() => Say("Connected.");
    public void SayNotConnected() => Say("No cable leads from one to the other.");
    public void SayLookAtOne() => Say("Look at a lamp or a generator first.");
    /// <summary>
    /// A cable takes two presses of the same key: the first takes up the line and brings this
    /// message, the second ends in SayConnected or SayNotConnected.
    /// </summary>
    public void SayLeadOn() => Say("Now look at where it leads, and press again.");
    public void SayShutIn() => Say("You would wall yourself in.");

    /// <summary>
    /// A character without a screen for such messages simply gets none; who itself must be set.
    /// </summary>
    void Say(string text) => who.mainPickUpsScreenInfo?.recieveInfo(text);
}
