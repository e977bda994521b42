namespace HollowHunt;

/// <summary>People who come along, keep up, fight beside the player and do what he says.</summary>
sealed class Followers : Capability
{
    public static readonly Speech Vera = new(205, .08f, .86f), Milo = new(118, .16f);

    public override string Name => "Companions";
    public override string Hint => "Ask one of them to come with you";

    public override KeyAction[] Keys =>
    [
        new("Your companions", KeyCode.Backspace)
        {
            During = While.Anywhere | While.Playing | While.Menu, Pressed = c => new() { c.mainFriendListManager.inputOpenOrCloseFriendListMenu }
        },
    ];

    public override void Give(playerComponentsManager character, SceneObject player)
    {
        var list = character.Add(new friendListManager { friendManagerEnabled = true, orderInfoList = Commands.Of(character) });
        var events = character.mainRemoteEventSystem ?? character.Add(new remoteEventSystem());
        events.eventInfoList.AddRange(
        [
            new()
            {
                Name = "Add AI To Friend List Manager", useRegularEvent = false, useGameObjectOnEvent = true, eventToActiveGameObject = new() { list.addFriend }
            },
            new()
            {
                Name = "Remove AI From Friend List Manager", useRegularEvent = false, useTransformOnEvent = true,
                eventToActiveTransform = new() { list.removeFriend }
            },
        ]);
        character.Add(new Passes());
        player.Add(FollowersPage.Make(character, list));
    }

    public override Corner Corner => new(8, 7, static at =>
    {
        at.At(0, 0, 5.4f).Turned(180).Bench(Stuffs.Oak);
        at.Put(Companion.Make("Vera", Vera, Fighter.Fists, new(-1.5f, 0, 3), 180, "Tied Back", "Field Jacket", "Jeans", "Work Boots"));
        at.Put(Companion.Make("Milo", Milo, Fighter.Fists, new(1.5f, 0, 3), 180));
    });
}

/// <summary>Tells those who walk by themselves where somebody goes who is led by a player, so that they make room.</summary>
public class Passes : Behaviour
{
    NavAgent agent;
    Body body;

    protected override void OnCreate() => SceneObject.Add(agent = new());
    protected override void OnStart() => body = Get<Body>();
    protected override void OnFrame() => agent.Announce(body.Velocity);
}
