namespace HollowHunt;

/// <summary>Something that followers can be told.</summary>
/// <param name="Name">On its button.</param>
/// <param name="State">What somebody is at who does it.</param>
/// <param name="Answer">Short: there is no time to listen.</param>
public sealed record Command(string Name, string State, string Answer);

/// <summary>All that followers can be told, how the player gives it and how a companion takes it.</summary>
static class Commands
{
    public static readonly Command
        Follow = new("Follow", "Following", "Right behind you."),
        Wait = new("Wait", "Waiting", "I'll be here."),
        Attack = new("Attack", "Attacking", "That one? On it."),
        Leave = new("Farewell", "Leaving", "Take care.");

    /// <summary>In the order of the buttons.</summary>
    public static readonly Command[] All = [Follow, Wait, Attack, Leave];

    /// <summary>Has a companion understand them.</summary>
    public static void Teach(SceneObject who, Companion companion) => who.Add(new characterToReceiveOrders
    {
        characterOrderInfoList =
        [
            Does(Follow, companion.Come), Does(Wait, companion.Wait), Does(Leave, companion.Leave),
            new() { Name = Attack.Name, useEventToSendTarget = true, eventToSendTarget = new() { companion.Attack } },
        ]
    });

    static characterToReceiveOrders.characterOrderInfo Does(Command command, Action act) =>
        new() { Name = command.Name, useEventOnOrderReceived = true, eventOnOrderReceived = new() { act } };

    /// <summary>Has a player give them.</summary>
    public static List<friendListManager.orderInfo> Of(playerComponentsManager character)
    {
        customOrderBehaviorToAttack aim = new()
        {
            tagToLocate = ["enemy"], getClosestTargetToCameraViewIfNoLockOnActive = true, searchPointToLookComponents = false, lookOnlyIfTargetOnScreen = true,
            checkObstaclesToTarget = true, layerToLook = GameLayers.Ground, getClosestToCameraCenter = true, maxDistanceToFindTarget = 60
        };
        character.Add(aim);
        return [.. All.Select(command => new friendListManager.orderInfo
        {
            Name = command.Name, orderName = command.State, checkCharacterToReceiveOrdersComponent = true, closeMenuOnOrderSelected = true,
            useCustomOrderBehavior = command == Attack, getCustomTargetFromBehavior = command == Attack, mainCustomOrderBehavior = aim
        })];
    }
}
