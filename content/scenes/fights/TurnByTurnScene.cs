namespace HollowHunt;

/// <summary>The player and two companions meet three opponents of different kinds, and everybody waits for his turn.</summary>
public static class TurnByTurnScene
{
    public static readonly SceneRecipe Recipe = new("Turn by turn", () => [.. Marquee.Build(new(0, 0, 4)), .. Build()]);

    static IEnumerable<SceneObject> Build()
    {
        var abilities = Capability.With(new CloseCombat(), new Carrying(), new FireWeapons(), new Belongings(), new Followers(), new TurnByTurn());
        var player = PlayerTemplate.Make(fromBehind: true, capabilities: abilities);
        player.Add(Experience.Give(player.GetBelow<playerComponentsManager>()));
        SceneObject[] friends = [Followers.MakeVera(new(-2, 0, -1.5f), 0), Followers.MakeMilo(new(2, 0, -1.5f), 0)];
        return
        [
            .. Duel.Around(abilities), player, .. friends, .. Party.Make(new(0, 0, 10)),
            GameWords.Make(out var told), new("Between fights") { new BetweenFights { told = told } },
            new("Company") { new Company { friends = [.. friends.Select(static friend => friend.GetBelow<Companion>())] } },
        ];
    }

    /// <summary>Tells how the first fight begins, and how the next.</summary>
    sealed class BetweenFights : Behaviour
    {
        /// <summary>Seconds for which the end of a fight has its place to itself.</summary>
        const float Later = 2;

        public GameWords told;

        bool hasFought;
        float since;

        protected override void OnFrame()
        {
            hasFought |= Qorvel_Utils.findMainPlayerOnScene()?.Get<turnBasedCombatUISystem>() is { menuOpened: true };
            since = !hasFought || Party.HaveHadEnough ? since + Time.FrameTime : 0;
            if (since > Later) told.Say(hasFought ? TurnByTurn.Again : TurnByTurn.First, .3f);
        }
    }

    /// <summary>They have come with him.</summary>
    sealed class Company : Behaviour
    {
        public Companion[] friends;

        protected override void OnFrame()
        {
            if (Qorvel_Utils.findMainPlayerOnScene() is not { } player || Time.Now < .2f) return;

            foreach (var friend in friends) friend.Join(player);
            foreach (var (name, amount) in ((string, int)[])[("Bandage", 3), ("Medkit", 1)])
                player.Get<inventoryManager>().addObjectAmountToInventoryByName(name, amount);
            Enabled = false;
        }
    }
}
