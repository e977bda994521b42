/*
 * Gives the player's character companions: Give puts a friend list on it, two remote events that
 * add to and take from that list, and the page that shows it. The three people come from
 * Companion.Make, each with his own voice, weapon and clothes, and either stand in the corner or
 * are made by name for another scene. Passes goes on the same character and announces its velocity
 * to those who walk by themselves.
 */
namespace HollowHunt;

/// <summary>People who come along, keep up, fight beside the player and do what he says.</summary>
sealed class Followers : Capability
{
    public static readonly Speech Vera = new(205, .08f, .86f), Milo = new(118, .16f), Wren = new(136, .3f, .9f);

    public override string Name => "Companions";
    public override string Hint => "Ask one of them to come with you";

    public override KeyAction[] Keys =>
    [
        new("Your companions", KeyCode.Backspace)
        {
            During = While.Anywhere | While.Playing | While.Pages, Pressed = c => new() { c.mainFriendListManager.inputOpenOrCloseFriendListMenu }
        },
    ];

    public override Moves Moves(Creature who) => new()
    {
        States = [new(Clips.SitAtEase.Name, Clips.SitAtEase) { Next = [new("Grounded", .45f, "!Action Active")] }]
    };

    /// <summary>
    /// The list comes first, with its orders filled in, because both events call into it and the
    /// page makes a button for each of its orders.
    /// </summary>
    public override void Give(playerComponentsManager character, SceneObject player)
    {
        var list = character.Add(new friendListManager { friendManagerEnabled = true, orderInfoList = Commands.Of(character) });
        // An event system that is there already is kept and only extended.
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

    public override Corner Corner => new(9, 8, static at =>
    {
        at.At(-2.6f, 0, 5.8f).Turned(180).Bench(Stuffs.Oak).At(5.4f, 0, 0).Crates(4);
        at.Put(new("Places to hide")
        {
            new AIHidePositionsManager { hidePositionList = [at.Put(new("1") { Position = new(2.8f, 0, 7.2f) }).Transform] }
        });
        at.Put(MakeVera(new(-1.5f, 0, 3), 180));
        at.Put(MakeMilo(new(1.5f, 0, 3), 180));
        at.Put(MakeWren(new(-3.6f, 0, 2.4f), 160));
    });

    /// <summary>Somebody who comes along into a scene that doesn't know him.</summary>
    public static Companion Make(string name)
    {
        // They are made at the origin with heading 0, so whoever wants them elsewhere moves them
        // afterwards. An unknown name gives null, and nothing is added to the scene.
        var whole = name switch { "Vera" => MakeVera(default, 0), "Milo" => MakeMilo(default, 0), "Wren" => MakeWren(default, 0), _ => null };
        if (whole != null) Scenes.Current.Add(whole);
        return whole?.GetBelow<Companion>();
    }

    internal static SceneObject MakeVera(Vector3 place, float heading) =>
        Companion.Make("Vera", Vera, Firearms.Pistol.Thing.Name, place, heading, "Tied Back", "Leather Jacket", "Leather Trousers", "Work Boots");

    /// <summary>He has no weapon, and needs none.</summary>
    internal static SceneObject MakeWren(Vector3 place, float heading) => Companion.Make("Wren", Wren, Fighter.Fists, place, heading, static who =>
    {
        // The shape is taught here; the null then tells Companion.Make that there is no brain to
        // run, so burst stays null.
        HoundShape.Teach(who.Get<playerComponentsManager>());
        return null;
    }, "Long Hair", "Full Beard", "Pullover", "Leather Trousers", "Work Boots");

    internal static SceneObject MakeMilo(Vector3 place, float heading)
    {
        var whole = Companion.Make("Milo", Milo, Axe.Thing.Name, place, heading, WaveMind.Teach, Likeness.Milo.Wears);
        // Set on the finished body, which lies below the root that Make returns.
        whole.GetBelow<ChangingBody>().has = Likeness.Milo.Has;
        return whole;
    }
}

/// <summary>Tells those who walk by themselves where somebody goes who is led by a player, so that they make room.</summary>
public class Passes : Behaviour
{
    /// <summary>Metres a second.</summary>
    const float Walks = .3f;

    NavAgent agent;
    Body body;

    protected override void OnCreate() => SceneObject.Add(agent = new());
    protected override void OnStart() => body = Get<Body>();
    /// <summary>
    /// At .2 metres a second the agent is off, at 1 it is on; the velocity is announced either way.
    /// </summary>
    protected override void OnFrame()
    {
        // whoever stands about is no obstacle for those who pass him anyway
        agent.Enabled = body.Velocity.Length() > Walks;
        agent.Announce(body.Velocity);
    }
}
