namespace HollowHunt;

/// <summary>A lift of open cabins that never stops: up on one side, over the top, and down on the other. One steps in and out as it passes.</summary>
public static class Paternoster
{
    /// <summary>Metres inside a cabin, from one to the next, and what it goes in a second.</summary>
    const float Wide = 1.2f, Deep = 1.3f, High = 2.3f, Apart = 1.75f, Speed = .5f;

    static readonly Sound hum = new("paternoster", () => Wave.Tone(4, 61).With(Wave.Noise(4, 3).Band(240, 1.2f), .7f)
        .With(Treads.Creak(3.6f, 9, 500, 4), .25f, .2f)
        .Seamless(.4f).Loud(-29).Samples);

    /// <summary>What divides the shaft from a storey: the spot is on the border, with the shaft ahead.</summary>
    public static Action<Site> Front(Material wood, Material edge, float storey) => at =>
    {
        float door = 2.15f, beside = (4 - Apart - Wide) / 2;
        at.Block(wood, new(0, storey / 2, 0), new(Apart - Wide, storey, .2f), Ground.Wood)
            .Block(wood, new(0, (storey + door) / 2, 0), new(4, storey - door, .2f), Ground.Wood);
        foreach (int side in (int[])[-1, 1])
        {
            at.Block(wood, new(side * (2 - beside / 2), storey / 2, 0), new(beside, storey, .2f), Ground.Wood)
                .Box(edge, new(side * Apart / 2, door, -.11f), new(Wide, .08f, .06f)).Box(edge, new(side * Apart / 2, .015f, 0), new(Wide, .03f, .3f))
                .Rod(edge, new(side * (Apart / 2 - Wide / 2 - .07f), .7f, -.17f), new(side * (Apart / 2 - Wide / 2 - .07f), 1.5f, -.17f), .03f);
            foreach (float high in (float[])[.74f, 1.46f])
                at.Rod(edge, new(side * (Apart / 2 - Wide / 2 - .07f), high, -.08f), new(side * (Apart / 2 - Wide / 2 - .07f), high, -.17f), .03f);
            // an arrow each, and a lamp in the shaft
            for (int i = 0; i < 2; i++)
                at.At(side * Apart / 2, 2.5f, -.115f).Turned(180).Turned(roll: (side < 0 ? 0 : 180) + (i * 2 - 1) * 40)
                    .Plate(edge, new(0, -.09f, 0), .05f, .26f);
        }
        at.At(0, 1.6f, .35f).Glimmer(Lamps.Warm, 1.1f, 2.4f);
    };

    /// <summary>All cabins, between the spot and so many metres above it; a shaft's front is right behind the spot.</summary>
    public static Site Cabins(this Site at, Material wood, Material light, float height)
    {
        Vector3[] corners = [new(-Apart / 2, 0, 0), new(-Apart / 2, height, 0), new(Apart / 2, height, 0), new(Apart / 2, 0, 0)];
        at = at.At(0, 0, .14f + Deep / 2);
        Transform[] stops = [.. corners.Select(corner => at.Put(new("Stop") { Position = corner }).Transform)];
        float round = 2 * (height + Apart);
        int count = (int)(round / (High + .75f));
        for (int i = 0; i < count; i++)
        {
            float far = i * round / count;
            int next = 1;
            while (far > Length(next)) far -= Length(next++);
            var place = Vector3.Lerp(corners[next - 1], corners[next % 4], far / Length(next));
            waypointPlatform cabin = new()
            {
                repeatWaypoints = true, moveInCircles = true, movementSpeed = Speed, wayPoints = [.. Enumerable.Range(next, 4).Select(k => stops[k % 4])]
            };
            at.At(place).Moving("Cabin", own =>
            {
                own.Box(wood, new(0, -.06f, 0), new(Wide - .04f, .12f, Deep)).Box(wood, new(0, High, 0), new(Wide - .04f, .08f, Deep))
                    .Box(wood, new(0, High / 2, Deep / 2 - .03f), new(Wide - .04f, High, .05f)).Ball(light, new(0, High - .06f, .2f), new(.16f, .08f, .16f), 8);
                foreach (int side in (int[])[-1, 1])
                    own.Box(wood, new(side * (Wide / 2 - .05f), High / 2, 0), new(.05f, High, Deep)).Rod(Stuffs.Steel, new(side * (Wide / 2 - .1f), 1, -.3f),
                        new(side * (Wide / 2 - .1f), 1, .4f), .03f)
                        .Rod(Stuffs.Steel, new(side * (Wide / 2 - .06f), 1, -.27f), new(side * (Wide / 2 - .1f), 1, -.27f), .03f);
                // their edges are painted, so that nobody trips
                foreach (float high in (float[])[-.06f, High]) own.Box(Stuffs.Paper, new(0, high, -Deep / 2 - .004f), new(Wide - .06f, .05f, .01f));
                // somebody got out without it, and it goes round
                var back = own.At(0, 0, Deep / 2 - .06f).Turned(180);
                back.Framed(new(0, 1.62f, 0), .5f, .3f, Stuffs.Oak, Stuffs.Paper).Plate(Stuffs.Dark, new(0, .06f, 0), .38f, .05f)
                    .Plate(Stuffs.Dark, new(0, -.03f, 0), .3f, .02f).Plate(Stuffs.Dark, new(0, -.08f, 0), .34f, .02f);
                if (own.Luck(3) < .5f) back.At(.3f, 1.35f, .1f).Coat(.9f);
            }, cabin, new CabinSill { cabin = cabin, edge = -Deep / 2 + .4f },
                new BoxCollider { Center = new(0, -.06f, 0), Size = new(Wide - .04f, .12f, Deep) },
                new BoxCollider { Center = new(0, High / 2, Deep / 2 - .03f), Size = new(Wide, High, .05f) },
                new BoxCollider { IsTrigger = true, Center = new(0, 1, 0), Size = new(Wide * .8f, 1.9f, Deep * .9f) });
        }
        // whoever is in the shaft but in no cabin stays in it
        foreach (int side in (int[])[-1, 1]) at.Solid(new(side * (Apart + Wide) / 2, height / 2, 0), new(.08f, height + High * 2, Deep + .2f), Ground.Wood);
        at.Block(wood, new(0, height / 2 + 1, Deep / 2 + .12f), new(4, height + High * 2, .1f), Ground.Wood);
        return at.At(0, height / 2, 0).Hum(hum, .6f, 22);

        float Length(int leg) => leg % 2 == 1 ? height : Apart;
    }
}

/// <summary>Between two storeys nobody stands so far out that a lintel could catch him.</summary>
public sealed class CabinSill : Behaviour
{
    /// <summary>Metres from a storey's floor to the cabin's within which one steps out.</summary>
    const float Step = .5f;

    public waypointPlatform cabin;
    public float edge;

    protected override void OnPhysicsStep()
    {
        foreach (var rider in cabin.passengersInfoList)
        {
            if (rider == null) continue;

            var place = Transform.ToLocalPoint(rider.Transform.Position);
            var before = Transform.ToWorldPoint(new(0, Step + .1f, edge - .9f));
            // free ground before it, neither much higher nor lower than here
            bool isOpen = Physics.Ray(before, -Vector3.UnitY, out var hit, Step * 2 + .1f, GameLayers.Ground, triggers: false) && hit.Distance > .05f;
            if (!isOpen && place.Z < edge) rider.Transform.Position = Transform.ToWorldPoint(place with { Z = edge });
        }
    }
}
