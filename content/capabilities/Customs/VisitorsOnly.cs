namespace HollowHunt;

/// <summary>
/// Behind the bars of a customs post everybody is a visitor: once his weapons have been away for a moment, they stay away until he
/// is out again. Nor does he get over the bars by running along the walls, which are greased.
/// </summary>
public class VisitorsOnly : WayVolume
{
    const string Weapons = "Weapons";

    /// <summary>Seconds for which his hands have to have been empty.</summary>
    const float Calms = .5f;

    static readonly string[] pages = ["Fire weapons", "Melee weapons", "Archery", "Quick hands", "Grenades", "Special weapons"];

    static readonly Material grease = new() { Surface = SurfaceKind.Plain, Color = new(.16f, .14f, .09f), Shine = .95f, Wear = .2f };

    internal static void Give(playerComponentsManager character)
    {
        var keys = character.Add(new playerInputPauseSystem
        {
            inputCategoryInfoList =
            [
                new() { Name = Weapons, inputInfoList = [.. pages.Select(static page => new playerInputPauseSystem.inputInfo { inputName = page })] }
            ]
        });
        Visitor visitor = new() { keys = keys };
        character.Add(visitor);
        visitor.hands = character.Add(new checkIfCharacterUsingWeaponsToChangeMode
        {
            minTimeToCallEventsOnNoCarryingWeapons = Calms, eventOnNotCarryingWeapons = { visitor.Begin }
        });
    }

    /// <param name="at">In the middle of its beginning.</param>
    internal static void Put(Site at, Vector3 size)
    {
        foreach (int side in (int[])[-1, 1])
            at.Box(grease, new(side * (size.X / 2 - .004f), size.Y * .6f, size.Z / 2), new(.012f, size.Y * .55f, size.Z - .3f));
        BoxCollider Within() => new() { IsTrigger = true, Center = new(0, size.Y / 2, size.Z / 2), Size = size };
        at.Put(new("Visitors only") { new VisitorsOnly(), Within() });
        at.Put(new("Greased walls") { new wallRunningZoneSystem { wallRunningEnabled = false }, Within() });
    }

    protected override bool Enter(playerComponentsManager who)
    {
        who.SceneObject.Get<Visitor>()?.hands.activateCheck();
        return true;
    }

    protected override bool Leave(playerComponentsManager who)
    {
        who.SceneObject.Get<Visitor>()?.End();
        return true;
    }

    /// <summary>Somebody who may be one.</summary>
    sealed class Visitor : Behaviour
    {
        public playerInputPauseSystem keys;
        public checkIfCharacterUsingWeaponsToChangeMode hands;

        public void Begin()
        {
            keys.pauseInputByCategory(Weapons);
            ByNumber(false);
            Get<usingDevicesSystem>()?.checkShowObjectMessage("Your weapons stay where they are in here", 3);
        }

        public void End()
        {
            hands.stopCheck();
            keys.resumeInputByCategory(Weapons);
            ByNumber(true);
        }

        void ByNumber(bool state)
        {
            var all = Get<playerComponentsManager>();
            if (all.mainInventoryManager?.mainInventoryQuickAccessSlotsSystem is { } row) row.setQuickAccessInputNumberKeysPausedState(!state);
            else all.mainPlayerWeaponsManager?.changeWeaponsWithNumberKeysActive = state;
        }
    }
}
