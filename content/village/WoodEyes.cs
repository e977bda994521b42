namespace HollowHunt;

/// <summary>Something in the woods that looks on. As soon as one looks back it has never been there.</summary>
public class WoodEyes : Behaviour
{
    const string Seen = "Seen";
    const float Near = 1.4f, Far = 60, Least = 25, Most = 70;

    public SceneObject eyes;

    float opens;

    /// <param name="places">Where they may be, with their faces ahead.</param>
    public static void Put(Site site, params (float X, float Z, float Yaw)[] places)
    {
        site.Put(new("Looks back") { new LooksBack() });
        foreach (var (x, z, yaw) in places)
        {
            Site pair = new();
            foreach (int side in (int[])[-1, 1]) pair.Ball(Stuffs.Glow(new Color(1.4f, 1.1f, .4f)), new(side * .09f, 0, 0), new(.055f, .035f, .03f), 8);
            SceneObject seen = new("Pair") { pair.Finish() };
            WoodEyes own = new() { eyes = seen };
            site.At(x, 2.3f, z).Turned(yaw).Put(new("Eyes")
            {
                Layer = GameLayers.Leaves,
                Parts =
                [
                    own, seen, new SphereCollider { IsTrigger = true, Radius = Near },
                    new remoteEventSystem { eventInfoList = [new() { Name = Seen, eventToActive = new() { own.Close } }] }
                ]
            });
        }
    }

    public void Close()
    {
        opens = Time.Now + Chance.Range(Least, Most);
        eyes.Active = false;
    }

    protected override void OnStart() => opens = Time.Now + Chance.Range(0, Least);
    protected override void OnFrame() => eyes.Active = Time.Now > opens;

    /// <summary>The middle of what the player sees.</summary>
    sealed class LooksBack : Behaviour
    {
        readonly eventObjectFoundOnRaycastSystem look = new()
        {
            rayDistanceToCheckObjectFound = Far, layerToCheckObjectFound = GameLayers.Ground | 1 << GameLayers.Leaves, checkObjectsOnUpdate = true,
            checkEventsOnFoundCaptureSystem = false, checkEventsOnRemoteEventSystem = true, remoteEventToCall = Seen
        };

        protected override void OnCreate() => SceneObject.Add(look);
        protected override void OnFrame() => look.raycastTransform ??= Qorvel_Utils.findMainPlayerCameraOnScene()?.getMainCamera()?.Transform;
    }
}
