/*
 * Holds the orders for followers and wires up both ends of them. Teach gives a companion a
 * characterToReceiveOrders whose entries call his methods, while Of gives the player the behaviors
 * that find a target and returns the entries for his menu. The two ends share nothing but the name
 * of a Command, so both take it from the same static record. An order therefore goes from the menu
 * entry, by way of a behavior where it has one, to the companion's entry of that name.
 */
namespace HollowHunt;

/// <summary>Something that followers can be told.</summary>
/// <param name="Name">On its button.</param>
/// <param name="State">What somebody is at who does it.</param>
/// <param name="Answer">Short: there is no time to listen.</param>
/// <param name="Misses">What he says when there is nothing that could be meant.</param>
public sealed record Command(string Name, string State, string Answer, string Misses = "")
{
    /// <summary>What his hands say to it.</summary>
    public Clip Gesture { get; init; } = Clips.Nod;
}

/// <summary>All that followers can be told, how the player gives it and how a companion takes it.</summary>
static class Commands
{
    /// <summary>
    /// These have to stay above All: static fields are initialised in the order of the text, and
    /// All would otherwise collect nulls. ChangePlaces isn't in All, so Of makes no entry for it.
    /// Lend and the two changes of shape share the state of Follow, and Burst that of Attack, so a
    /// state alone doesn't tell which command was given.
    /// </summary>
    public static readonly Command
        Follow = new("Follow", "Following", "Right behind you."),
        Wait = new("Wait", "Waiting", "I'll be here."),
        Attack = new("Attack", "Attacking", "That one? On it.", "I see nobody.") { Gesture = Clips.Point },
        Use = new("Use that", "Using", "Got it.", "Use what?"),
        Lend = new("Lend weapon", "Following", "Here, catch.", "I have nothing to lend."),
        Drive = new("Drive", "Driving", "I'll take the wheel.", "I see nothing to drive."),
        Hide = new("Hide", "Hiding", "Not a sound.", "Hide where?"),
        Leave = new("Farewell", "Leaving", "Take care.") { Gesture = Clips.Welcome },
        Burst = new(WaveMind.Shock, "Attacking", "Stand back!", "I see nobody.") { Gesture = Clips.Point },
        BeHound = new("Be a hound", "Following", "Mind your ankles.", "Not in here."),
        BeYourself = new("Be yourself", "Following", "That's better."),
        ChangePlaces = new("Change places", "Waiting", "");

    /// <summary>What companions can be told, in the order of the buttons.</summary>
    public static readonly Command[] All = [Follow, Wait, Attack, Use, Lend, Drive, Hide, Leave, Burst, BeHound, BeYourself];

    /// <summary>Has a companion understand them.</summary>
    public static void Teach(SceneObject who, Companion companion)
    {
        // Three kinds of entry: To hands over the target, Does runs without one, and Aimed does
        // its work with the target but also tells the companion which command is coming. Lend has
        // a bare name and no event, so nothing of the companion's is called from here.
        characterToReceiveOrders orders = new()
        {
            characterOrderInfoList =
            [
                To(Follow, companion.Come), To(Wait, companion.Wait), Does(Drive, companion.Drive), Does(Leave, companion.Leave),
                new() { Name = Lend.Name }, Aimed(Attack, companion.Attack), Aimed(Use, companion.Use), Aimed(Hide, companion.Hide),
            ]
        };
        // Offered just to those who have a burst; for others the order is missing from the list
        // altogether.
        if (companion.burst != null) orders.characterOrderInfoList.Add(Aimed(Burst, companion.Burst));
        // Changing shape needs the manager that swaps bodies, so without it neither of the two
        // orders is added.
        if (who.Get<customCharacterControllerManager>() != null)
            orders.characterOrderInfoList.AddRange([Does(BeHound, companion.HearOfHound), Does(BeYourself, companion.HearOfHimself)]);
        who.Add(orders);

        characterToReceiveOrders.characterOrderInfo To(Command command, Action<Transform> act) =>
            new() { Name = command.Name, useEventToSendTarget = true, eventToSendTarget = new() { act } };

        // Expect gets the command's name because the action itself receives nothing but a
        // Transform, which doesn't say what was ordered.
        characterToReceiveOrders.characterOrderInfo Aimed(Command command, Action<Transform> act) => new()
        {
            Name = command.Name, useEventOnOrderReceived = true, eventOnOrderReceived = new() { { companion.Expect, command.Name } },
            useEventToSendTarget = true, eventToSendTarget = new() { act }
        };
    }

    /// <summary>
    /// For actions that take no target; the event that would send one stays unset.
    /// </summary>
    static characterToReceiveOrders.characterOrderInfo Does(Command command, Action act) =>
        new() { Name = command.Name, useEventOnOrderReceived = true, eventOnOrderReceived = new() { act } };

    /// <summary>Has a player give them.</summary>
    public static List<friendListManager.orderInfo> Of(playerComponentsManager character)
    {
        // Command is a record, so keys are compared by their values and not by reference; two
        // commands alike in all their properties would collide here. Drive and Leave are left out
        // on purpose of the lookups below, which treat a missing key as an order without a
        // behavior.
        Dictionary<Command, customOrderBehavior> aims = new()
        {
            [Attack] = AtSomebody(new customOrderBehaviorToAttack()), [Burst] = AtSomebody(new customOrderBehaviorToUseAbility()),
            // to whoever says it
            [Follow] = new customOrderBehaviorToFollow { ignoreToGetClosestEnemy = true }, [Wait] = new customOrderBehaviorToWait(),
            [Use] = new OrderToUse(), [Hide] = new customOrderBehaviorToHide(),
            [Lend] = new OrderToLend { useParableSpeed = true, pickWeaponDirectlyOnPlayer = true },
            [BeHound] = new customOrderBehaviorToShapeShiftCharacter { customCharacterNameToConfigure = HoundShape.Hound },
            [BeYourself] = new customOrderBehaviorToShapeShiftCharacter { setRegularCharacter = true },
        };
        // The behaviors are made anew in each call and added to the character, so calling Of twice
        // for the same one leaves him with two sets.
        foreach (var aim in aims.Values) character.SceneObject.Add(aim);
        // A behavior may exist without being asked for a target. Use has one and is asked; Lend
        // and the two shapes have one but aren't asked; Drive has none, so GetValueOrDefault gives
        // null and both flags are false. Lend sends the player instead, since he is the one to
        // receive the weapon.
        return [.. All.Select(command => new friendListManager.orderInfo
        {
            Name = command.Name, orderName = command.State, checkCharacterToReceiveOrdersComponent = true, closeMenuOnOrderSelected = true,
            useCustomOrderBehavior = aims.ContainsKey(command),
            getCustomTargetFromBehavior = aims.GetValueOrDefault(command) is not (null or OrderToLend or customOrderBehaviorToShapeShiftCharacter),
            sendPlayerOnOrder = command == Lend, mainCustomOrderBehavior = aims.GetValueOrDefault(command),
        })];

        // Common aim for Attack and Burst: an enemy on the screen, nearest to the middle of the
        // view and at most 60 metres away. It changes the object it is given and returns the same
        // one, so that it fits into the initializer above.
        static customOrderBehavior AtSomebody(customOrderBehaviorAtTarget aim)
        {
            aim.tagToLocate = ["enemy"];
            aim.getClosestTargetToCameraViewIfNoLockOnActive = true;
            aim.searchPointToLookComponents = false;
            aim.lookOnlyIfTargetOnScreen = aim.checkObstaclesToTarget = true;
            aim.layerToLook = GameLayers.Ground;
            (aim.getClosestToCameraCenter, aim.maxDistanceToFindTarget) = (true, 60);
            return aim;
        }
    }
}
