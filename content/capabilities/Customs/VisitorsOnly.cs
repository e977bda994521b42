namespace HollowHunt;

/// <summary>
/// Behind the bars of a customs post everybody is a visitor: once his weapons have been away for a moment, they stay away until he
/// is out again. Nor does he get over the bars by running along the walls, which are greased.
/// </summary>
public class VisitorsOnly : WayVolume
{
    const string Weapons = "Weapons", Rule = "Your weapons stay where they are in here";

    /// <summary>Seconds for which his hands have to have been empty.</summary>
    const float Calms = .5f;

    static readonly Capability[] armed = [new FireWeapons(), new MeleeWeapons(), new Archery(), new QuickHands(), new Grenades(), new SpecialWeapons()];

    static readonly Material grease = new() { Surface = SurfaceKind.Plain, Color = new(.055f, .045f, .03f), Shine = .95f, Wear = .2f };

    internal static void Give(playerComponentsManager character)
    {
        var keys = character.Add(new playerInputPauseSystem
        {
            inputCategoryInfoList =
            [
                new() { Name = Weapons, inputInfoList = [.. armed.Select(static one => new playerInputPauseSystem.inputInfo { inputName = one.Name })] }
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
        Smear(at, size);
        BoxCollider Within() => new() { IsTrigger = true, Center = new(0, size.Y / 2, size.Z / 2), Size = size };
        at.Put(new("Visitors only") { new VisitorsOnly(), Within() });
        at.Put(new("Greased walls") { new wallRunningZoneSystem { wallRunningEnabled = false }, Within() });
    }

    /// <summary>Put on with a broad brush, and run down since.</summary>
    static void Smear(Site at, Vector3 size)
    {
        const float broad = .24f;
        Random hand = new(4);
        foreach (int side in (int[])[-1, 1])
            for (float z = .3f; z < size.Z - .3f; z += broad)
            {
                float top = size.Y * (.8f + .07f * hand.NextSingle()), low = size.Y * (.42f + .12f * hand.NextSingle()), x = side * (size.X / 2 - .004f);
                at.Box(grease, new(x, (top + low) / 2, z), new(.012f, top - low, broad * 1.1f));
                // a run or two
                for (int i = hand.Next(3); i > 0; i--)
                {
                    float run = .1f + .5f * hand.NextSingle();
                    at.Box(grease, new(x, low - run / 2, z + broad * (hand.NextSingle() - .5f)), new(.016f, run, .012f + .02f * hand.NextSingle()));
                }
            }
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

        bool visits;

        /// <summary>His bag would still put one into his hand.</summary>
        protected override void OnFrame()
        {
            if (!visits) return;

            var all = Get<playerComponentsManager>();
            if (all.mainPlayerWeaponsManager is { } guns && guns.isPlayerCarringWeapon() && !guns.currentWeaponIsMoving() && !guns.weaponsAreMoving())
                guns.checkIfKeepSingleOrDualWeapon();
            if (all.mainMeleeWeaponsGrabbedManager is { } blades && blades.characterIsCarryingWeapon() && !all.mainPlayerController.actionActive)
                blades.drawOrKeepMeleeWeaponWithoutCheckingInputActive();
        }

        public void Begin()
        {
            visits = true;
            keys.pauseInputByCategory(Weapons);
            ByNumber(false);
            Get<usingDevicesSystem>()?.checkShowObjectMessage(Rule, 3);
        }

        public void End()
        {
            visits = false;
            hands.stopCheck();
            keys.resumeInputByCategory(Weapons);
            ByNumber(true);
            if (Get<usingDevicesSystem>() is { } reads && reads.StillShows(Rule)) reads.stopShowObjectMessage();
        }

        void ByNumber(bool state)
        {
            var all = Get<playerComponentsManager>();
            if (all.mainInventoryManager?.mainInventoryQuickAccessSlotsSystem is { } row) row.setQuickAccessInputNumberKeysPausedState(!state);
            else all.mainPlayerWeaponsManager?.changeWeaponsWithNumberKeysActive = state;
        }
    }
}
