namespace HollowHunt;

/// <summary>A small car that goes its rounds by itself. It waits for whoever stands in its way, and whoever gets in may drive it.</summary>
static class Watchman
{
    /// <summary>Metres from a point of its round at which it has been there, and seconds that it looks about.</summary>
    const float There = 7, Looks = 2.5f;

    /// <summary>Metres from a point at which it stops, and kilometres an hour.</summary>
    const float Stops = 4.5f, Fastest = 26;

    /// <param name="round">On the ground for cars.</param>
    public static IEnumerable<SceneObject> Put(params Vector3[] round)
    {
        SceneObject way = new("Round of the watchman"), aim = new("Aim");
        AIWayPointPatrol route = new() { patrolList = [new() { name = "Round", patrolTransform = way.Transform }] };
        way.Add(route);
        foreach (var place in round)
        {
            SceneObject point = new("Point") { Position = place };
            way.Add(point);
            route.patrolList[0].wayPoints.Add(point.Transform);
        }
        var first = Salvaged.Lasting(Make);
        first.Transform.SetPose(round[0] + new Vector3(0, .1f, 0), Quaternion.Look(round[1] - round[0]));
        return [first, aim, way];

        SceneObject Make()
        {
            var car = Cricket.Make();
            var driver = DrivesItself.Give(car, Stops, Fastest, aim);
            car.Name = driver.mainVehicleHudManager.vehicleName = car.Get<deviceStringAction>().deviceName = "Watchman";
            AIPatrolSystem patrol = new()
            {
                mainAINavmesh = driver, AICharacter = car.Transform, patrolPath = route, patrolSpeed = 1, minDistanceToNextPoint = There,
                generalWaitTimeBetweenPoints = Looks, changeBetweenPointRandomly = false,
            };
            driver.SceneObject.Add(patrol);
            driver.AIPatrolManager = patrol;
            return car;
        }
    }
}
