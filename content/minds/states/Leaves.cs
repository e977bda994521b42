namespace HollowHunt;

/// <summary>Until the hunt is on, it goes away from the player: when it has looked at him, when he comes too near, and shortly before it begins.</summary>
public sealed class Leaves : MindState
{
    /// <summary>Metres from which on it is driven away.</summary>
    const float TooNear = 4;

    /// <summary>Metres from him to which it goes at least.</summary>
    const float Far = 7;

    /// <summary>Seconds before the hunt in which it withdraws.</summary>
    const float Withdraws = 7;

    /// <summary>Metres from the player at which it may stay.</summary>
    const float Apart = 26;

    /// <summary>Seconds after which it thinks again about its way, and how many ways it thinks of.</summary>
    const float Thinks = .6f;
    const int Ways = 12;

    /// <summary>Metres of a way that count.</summary>
    const float Ahead = 16;

    const float Unhurried = .65f;

    /// <summary>Metres a second at which somebody runs after it.</summary>
    const float Runs = 3.2f;

    /// <summary>Metres within which it goes as its <see cref="Exit"/> says then.</summary>
    const float AtItsHeels = 6;

    readonly NavPath way = new();
    bool goes;
    float thinksAgain;

    bool IsTime => mind.Hunt != null && mind.Hunt.SecondsUntilHunt < Withdraws && mind.Distance < Apart;

    public override bool IsDue => !mind.IsHunting && mind.Player != null && (goes || IsTime || mind.Distance < TooNear);
    public override float Pace => Departure.IsOn ? Pursuit.OnTheSpot : IsRunAfter ? 1 : Unhurried;

    Departure Departure => mind.Get<Departure>();

    bool IsRunAfter => mind.Distance < TooNear * 2 && -mind.See(mind.Player.SceneObject).Away > Runs;

    public void Go() => goes = true;

    public override void Begin()
    {
        (goes, thinksAgain) = (true, 0);
        mind.TakeOver();
    }

    public override void GoOn()
    {
        if (Departure.IsOn) return;

        if (thinksAgain > 0 && !IsTime && mind.Distance > Far && (errand.HasArrived || mind.Distance > Apart))
        {
            goes = false;
            return;
        }
        if (Time.Now < thinksAgain) return;

        thinksAgain = Time.Now + Thinks;
        if (IsRunAfter && mind.Distance < AtItsHeels && mind.Elsewhere() is { } place)
        {
            legs.removeTarget();
            Departure.Begin(place);
            return;
        }
        // a patrol that was resumed for a moment would lead it on, wherever that is
        if (errand.HasArrived || !errand.IsLedByIt || Room(errand.Goal) < MathF.Min(mind.Distance, TooNear) - 1) errand.GoTo(WayOut());
    }

    public override void End()
    {
        goes = false;
        Departure.End();
        mind.LetGo();
    }

    /// <summary>Where it gets without passing the player, if there is such a place.</summary>
    Vector3 WayOut()
    {
        var (best, most) = (Here, MathF.Min(mind.Distance, TooNear) * .5f);
        var places = senses.AIPatrolManager.patrolPath?.patrolList[0].wayPoints ?? [];
        for (int i = 0; i < Ways && places.Count > 0; i++)
        {
            var place = Chance.Pick(places).Position;
            float room = MathF.Min(Room(place), Apart) + .3f * MathF.Min(Vector3.Distance(place, mind.Player.Transform.Position), Apart);
            if (room > most) (best, most) = (place, room);
        }
        return best;
    }

    /// <summary>Metres to which a way leads to the player.</summary>
    float Room(Vector3 place) =>
        NavMesh.FindPath(Here, place, NavMesh.AllAreas, way) ? way.DistanceTo(mind.Player.Transform.Position, Ahead) : 0;
}
