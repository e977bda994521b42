namespace HollowHunt;

/// <summary>
/// Somebody to practise on: goes his rounds or stands where he was put, comes back there when he was moved, and gets
/// over everything, death included.
/// </summary>
public class StandIn : Behaviour
{
    /// <summary>Where he goes from one place to the next, seen from where he was put; he stands there without any.</summary>
    public Vector3[] way = [];
    public float pace = .5f;
    /// <summary>He has stopped to talk.</summary>
    [RunTime] public bool stays;

    /// <summary>He is where he was going.</summary>
    internal bool IsThere { get; private set; } = true;

    readonly AINavMeshMoveInfo wish = new();
    readonly NavPath back = new();
    playerController legs;
    int next;

    public static SceneObject Make(Creature who, Vector3 place, params Vector3[] way)
    {
        var character = MakeFriend(who, place, way);
        Yard.Reward(character);
        Fighting.Offer(character);
        return character;
    }

    /// <summary>Nobody learns anything by striking him, and fists that mean somebody else don't find him.</summary>
    public static SceneObject MakeFriend(Creature who, Vector3 place, params Vector3[] way)
    {
        playerController legs = new() { usedByAI = true };
        var character = CharacterTemplate.Make(who.Name, who, legs);
        character.Tag = "enemy";
        character.Get<Animator>().Machine = who.AllStates;
        character.Add(new StandIn { way = way });
        LifeBar.Show(character, who.Title);
        Yard.Revive(character);
        Fighting.Feel(character);
        BurningBlade.CanHurt(character);
        Company.Give(character);
        character.Transform.LocalPosition = place;
        return character;
    }

    protected override void OnStart()
    {
        legs = Get<playerController>();
        way = way.Length == 0 ? [Transform.Position] : [.. way.Select(Transform.ToWorldPoint)];
    }

    protected override void OnFrame()
    {
        var to = (way[next] - Transform.Position).WithY(0);
        IsThere = to.Length() < (way.Length > 1 ? .8f : .35f);
        // whoever was driven off his place goes round what stands between
        if (way.Length == 1 && !IsThere && NavMesh.FindPath(Transform.Position, way[0], NavMesh.AllAreas, back) && back.Count > 1)
            to = (back[1] - Transform.Position).WithY(0);
        if (IsThere) next = (next + 1) % way.Length;
        wish.moveInput = IsThere || stays || legs.isDead || legs.actionActive ? Vector3.Zero : to.Normalized * pace;
        legs.Move(wish);
    }
}
