namespace HollowHunt;

/// <summary>Where one gets into a boat and out of it: from a jetty or the beach if there is any beside it, and else from the water.</summary>
sealed class Gangway : Behaviour
{
    /// <summary>Metres to a step that one can take to either side, how high and how low it may lie, and from the surface to a swimmer's feet.</summary>
    const float Stride = .35f, Highest = 1.7f, Lowest = 2.2f, Swims = 1.5f;

    readonly List<Hit> below = [];

    /// <summary>After its seats are made.</summary>
    public static void Give(SceneObject vehicle, IKDrivingSystem seats)
    {
        Gangway way = new();
        vehicle.Add(way);
        foreach (var seat in seats.IKVehiclePassengersList)
        {
            seat.eventOnGetOn.Add(way.Look);
            seat.vehicleSeatInfo.eventOnActionToExit.Add(way.Look);
        }
    }

    void Look()
    {
        foreach (var saddle in SceneObject.GetAll<EitherSide>())
            foreach (var (on, _, _) in saddle.ways) Place(on.actionInfoList[0].positionToAdjustPlayer);
    }

    void Place(Transform spot)
    {
        float side = MathF.Sign(spot.LocalPosition.X), beside = Get<vehicleHUDManager>().halfSize.X + Sitting.Aside - Joined.Slim;
        Vector3 near = new(side * beside, 0, spot.LocalPosition.Z), far = near + new Vector3(side * Stride, 0, 0);
        // whoever has his toes on the edge of a jetty falls in
        spot.Position = Ground(far) ?? Ground(near) ?? Transform.ToWorldPoint(near);
    }

    /// <summary>What one can stand on there, or where one swims.</summary>
    Vector3? Ground(Vector3 place)
    {
        var above = Transform.ToWorldPoint(place) + new Vector3(0, Highest, 0);
        Physics.RayAll(above, -Vector3.UnitY, below, Highest + Lowest, GameLayers.Ground, triggers: false);
        below.RemoveAll(hit => hit.Transform.IsBelow(Transform));
        float? ground = below.Count > 0 ? above.Y - below[0].Distance : null;
        if (Physics.Ray(above, -Vector3.UnitY, out var water, Highest + Lowest, 1 << GameLayers.Water))
            ground = MathF.Max(ground ?? float.MinValue, water.Point.Y - Swims);
        return ground is { } high ? above with { Y = high + .02f } : null;
    }
}
