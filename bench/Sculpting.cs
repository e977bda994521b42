namespace HollowHunt.Bench;

class Sculpting : Room
{
    public override void Measure()
    {
        var creature = Curtsey.Creature;
        Environment.SetEnvironmentVariable("HOLLOW_HUNT_CACHE", Path.Combine(UserFolders.Data, "cache"));
        Sculpture Body()
        {
            Sculpture body = new(creature.Skeleton);
            creature.Shape(body);
            return body;
        }
        Body().Build();
        Measure("sculpt the body of 36,000 corners", 900, "ms", () => Milliseconds(() => Body().Make()));
        Measure("load it from the cache", 20, "ms", () => Milliseconds(() => Body().Build()));
    }
}
