namespace HollowHunt;

/// <summary>A wide sky above a place. Whoever flies out over its edge, or higher than anybody needs, is turned back.</summary>
public sealed class Homeward : Behaviour
{
    /// <summary>Metres from here, and up, at which a vehicle turns by itself.</summary>
    public float farthest = 1250, highest = 380;

    /// <summary>The share of them below which its pilot has it again.</summary>
    const float Obeys = .9f;

    const float Told = 5;

    readonly List<vehicleController> flyers = [];
    readonly HashSet<vehicleController> turned = [];

    protected override void OnStart()
    {
        flyers.AddRange(Scenes.FindAll<airCraftController>());
        flyers.AddRange(Scenes.FindAll<flyingController>());
    }

    protected override void OnPhysicsStep()
    {
        foreach (var flyer in flyers)
        {
            if (flyer == null) continue;

            var way = Transform.Position - flyer.Transform.Position;
            float share = turned.Contains(flyer) ? Obeys : 1;
            bool far = way.WithY(0).Length() > farthest * share, high = -way.Y > highest * share;
            if (flyer.driving && (far || high))
            {
                if (turned.Add(flyer)) Tell(flyer);
                flyer.mainInputActionManager.overrideInputValues(Steers(flyer, far ? way.WithY(0).Normalized : default, high), 0, 0, true);
            }
            else if (turned.Remove(flyer))
            {
                flyer.mainInputActionManager.overrideInputValues(default, 0, 0, false);
                if (flyer is flyingController hovers) hovers.heightInput = 0;
            }
        }
    }

    static Vector2 Steers(vehicleController flyer, Vector3 home, bool high)
    {
        // degrees off at which it leans all the way, and how far the stick is pushed to get down
        const float hurries = 30, dives = .3f;
        var ahead = flyer.Transform.ToLocalDirection(home);
        if (flyer is flyingController hovers)
        {
            // it goes there as it hangs
            if (high) hovers.heightInput = -1;
            return new(ahead.X, ahead.Z);
        }
        return new(Math.Clamp(MathF.Atan2(ahead.X, ahead.Z) * Maths.Degrees / hurries, -1, 1), high && flyer.Transform.Forward.Y > -.3f ? dives : 0);
    }

    static void Tell(vehicleController flyer) => flyer.mainVehicleHUDManager.getCurrentDriver()?.Get<usingDevicesSystem>()
        ?.checkShowObjectMessage("Nobody flies farther than this. You are turned back.", Told);
}
