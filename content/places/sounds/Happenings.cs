namespace HollowHunt;

/// <summary>Seldom something happens a few rooms away. Nobody was there, and sometimes a hunter was.</summary>
public sealed class Happenings : Behaviour
{
    /// <summary>Seconds from one to the next.</summary>
    const float Soonest = 28, Latest = 80;

    /// <summary>Metres from whoever listens.</summary>
    const float Near = 9, Far = 30;

    /// <summary>How often it happens beside a hunter.</summary>
    const float Truth = .4f;

    static readonly Sound[] all = [Hinges.Opens, Hinges.Shut, Strays.Falls, Strays.Knocked, Strays.Dragged, Strays.Rolls];

    /// <summary>Its own, so that what is heard decides nothing in the game.</summary>
    static readonly Random chance = new(11);

    readonly Queue<Sound> left = [];
    List<doorSystem> doors;
    float next = Time.Now + Soonest;

    protected override void OnCreate()
    {
        if (Drawing.Painter != null) Background.Prepare(() => Array.ForEach(all, static sound => sound.Prepare()));
    }

    protected override void OnStart() => doors = Scenes.FindAll<doorSystem>();

    protected override void OnFrame()
    {
        if (Time.Now < next || SoundListener.Current is not { } ears) return;

        next = Time.Now + Soonest + (Latest - Soonest) * chance.NextSingle();
        // it would go unnoticed
        if (Sounds.Hushed || Place(ears.Transform.Position) is not { } place) return;

        if (left.Count == 0)
            foreach (var sound in all.OrderBy(_ => chance.Next())) left.Enqueue(sound);
        Sounds.PlayAt(left.Dequeue(), place, .7f + .3f * chance.NextSingle(), nearDistance: 6, farDistance: Far * 1.6f);
    }

    /// <summary>Beside a hunter, at a door, or just somewhere.</summary>
    Vector3? Place(Vector3 ears)
    {
        var hunters = SpawnManager.Instance?.monstersSpawned ?? [];
        Vector3[] places = [.. hunters.Where(hunter => hunter != null).Select(hunter => hunter.Transform.Position + Vector3.UnitY)];
        if (chance.NextSingle() > Truth) places = [.. doors.Where(door => door != null).Select(door => door.Transform.Position)];
        places = Array.FindAll(places, place => Vector3.Distance(place, ears) is > Near and < Far);
        if (places.Length > 0) return places[chance.Next(places.Length)];

        return NavMesh.Sample(ears + Quaternion.Euler(0, chance.NextSingle() * 360, 0) * Vector3.UnitZ * float.Lerp(Near, Far, chance.NextSingle()), 4,
            NavMesh.AllAreas, out var ground) ? ground.Position : null;
    }
}
