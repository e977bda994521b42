namespace HollowHunt;

/// <summary>One of those who hunt, in a place that suits it, as far away as one has to know it, beside somebody as tall as everybody. After three seconds
/// it has gone: what differs then is all there is to see of it.</summary>
/// <remarks><c>./play --scene "From afar" --hunters Heel</c></remarks>
public static class FromAfar
{
    const float Far = 30, Near = 12, Goes = 3;
    const int Tried = 20;

    public static readonly SceneRecipe Recipe = new("From afar", Build);

    static IEnumerable<SceneObject> Build()
    {
        var creature = Meetings.Chosen[0];
        SceneObject[] place = [.. Array.Find(Gazetteer.Maps, map => map.Name == HomeOf(creature)).Build()];
        foreach (var part in place) yield return part;
        yield return new("Sides") { Factions.Make() };
        var (hunter, who) = Hunter.Make(creature);
        yield return hunter;
        var somebody = Scenery.Body(Survivor.Creature, Scenery.Only("Stand", Survivor.Creature.Stand));
        yield return somebody;
        yield return new("Eyes")
        {
            Tag = "MainCamera",
            Parts =
            [
                new Camera { FieldOfView = 65 }, new Looks { who = who.Transform, hunter = hunter, somebody = somebody.Transform, place = place },
                new SceneObject("Flashlight") { Position = new(.22f, -.22f, .1f), Parts = [Flashlight.Lamp] },
            ],
        };
    }

    static string HomeOf(Creature creature) => creature.Name switch
    {
        "Hindsight" or "Mrs Pardon" or "Hither and Yon" => "After the Bell",
        "Pip" or "Brolly" => "All Change",
        "The Neighbour" or "Heel" or "Mothering" => "Candle Night",
        "The Porter" or "Inchmeal" => "Idle Hands",
        "The Damp" or "The Subtenant" => "Low Water",
        "Gaggle" or "Wash Day" => "Second Harvest",
        "The Choir" or "Tallow" => "Mercy Lane",
        "The Census" or "The Footman" => "To Scale",
        "The Bundle" or "Tuft" => "Late Risers",
        "Underfoot" => "Overdue",
        _ => "No Returns",
    };

    sealed class Looks : Behaviour
    {
        public Transform who, somebody;
        public SceneObject hunter;
        public SceneObject[] place;

        static readonly Vector3 Eyes = new(0, 1.65f, 0);

        protected override void OnStart() => StartRoutine(Steps());

        IEnumerator<Wait> Steps()
        {
            yield return Wait.Frame;
            var rooms = Scenes.FindAll<AIWayPointPatrol>()[0].patrolList[0].wayPoints.Select(point => point.Position).ToArray();
            var pairs = rooms.SelectMany(_ => rooms, static (a, b) => (From: a, To: b)).Where(IsClear)
                .OrderBy(pair => MathF.Abs(Vector3.Distance(pair.From, pair.To) - Far) + Brightness.At(pair.To + Vector3.UnitY) * 4).Take(Tried).ToArray();
            var (from, to) = pairs.Where(pair => !Scenery.Hides(place, pair.From + Eyes, [.. Points(pair).Select(point => pair.To + point)]))
                .Append(pairs[0]).First();
            if (who.Get<Mind>().creature.Beast?.Form is Seeps && NavMesh.NearestEdge(to, NavMesh.AllAreas, out var wall)) to = wall.Position;
            var way = (to - from).Normalized;
            if (NavMesh.Sample(to, 1, NavMesh.AllAreas, out var ground)) to = ground.Position;
            who.SetPose(to, Quaternion.Look(-way.WithY(0)) * Quaternion.Euler(0, 40, 0));
            somebody.SetPose(to + Vector3.Cross(Vector3.UnitY, way).Normalized * 1.6f, Quaternion.Look(-way.WithY(0)));
            Transform.SetPose(from + Eyes, Quaternion.Look(to + new Vector3(0, 1, 0) - from - Eyes));
            yield return Wait.Seconds(Goes);

            hunter.Active = false;
        }

        static bool IsClear((Vector3 From, Vector3 To) pair)
        {
            float far = Vector3.Distance(pair.From, pair.To);
            return far is > Near and < Far + 2 && MathF.Abs(pair.From.Y - pair.To.Y) < 1
                && Array.TrueForAll(Points(pair), point => !Physics.Line(pair.From + Eyes, pair.To + point, GameLayers.Hides, triggers: false));
        }

        /// <summary>Of somebody who stands there, and around him.</summary>
        static Vector3[] Points((Vector3 From, Vector3 To) pair)
        {
            var aside = Vector3.Cross(Vector3.UnitY, (pair.To - pair.From).Normalized);
            return [new(0, .35f, 0), aside + new Vector3(0, 1, 0), new Vector3(0, 1.7f, 0) - aside];
        }
    }
}
