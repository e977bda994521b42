/*
 * Has a player go through the tools in Contraptions.All without end, on loose crates and on an
 * ailing patient behind a bench. Build makes the crates and hands them to Worker, which puts them
 * into the scene when it starts. For each tool Worker sets the crates back, selects the tool by
 * name and then works it by pressing and releasing keys through Devices, so the tools get their
 * orders as from a keyboard and mouse.
 */
namespace HollowHunt;

/// <summary>Somebody takes up one tool after the other and does with it what it is for.</summary>
public static class ToolsAtWork
{
    public static readonly SceneRecipe Recipe = new("Tools at work", static () => Build(fromBehind: true)),
        FromWithin = new("Tools at work through his eyes", static () => Build(fromBehind: false));

    /// <summary>Where each of them stands before the player.</summary>
    static readonly Vector3[] places = [new(0, 1.72f, 6.2f), new(-.9f, 1.72f, 6.5f), new(.9f, 1.72f, 6.4f), new(-2.4f, .3f, 5.2f), new(2.3f, .3f, 5.4f)];

    static IEnumerable<SceneObject> Build(bool fromBehind)
    {
        Capability[] capabilities = [new FireWeapons(), new SpecialWeapons()];
        var player = PlayerTemplate.Make(fromBehind: fromBehind, capabilities: capabilities);
        player.GetBelow<Flashlight>().SceneObject.Get<Light>().Enabled = false;
        // from behind, one looks past his shoulder
        float aside = fromBehind ? .45f : 0;
        // One crate is made for each place, so that things[i] and places[i] belong together. The
        // shift is added to the places later, and the patient gets the same, to keep both in line
        // with the view.
        player.Add(
            new Worker { aside = new(aside, 0, 0), things = [.. places.Select(static _ => Crate.Thing.MakeLoose().CanBeTaken(Crate.Thing.Sounds.Hit))] });
        var patient = StandIn.Make(MrLong.Creature, new(aside, 0, 7.7f));
        patient.Transform.Rotation = Quaternion.Euler(0, 180, 0);
        patient.Add(new Ailing());
        // A finished list and no iterator: player and patient are already made when the first part
        // is read.
        return
        [
            .. Stage.Day(60), Stage.Part("Bench", Stage.Floor, new(0, .75f, 6.4f), new(3.4f, 1.5f, .9f)),
            Stage.Part("Wall", Stage.Floor, new(0, 2, 15), new(22, 4, .4f)), player, patient, new("Surfaces") { ImpactSurfaces.Manager() },
        ];
    }

    /// <summary>Presses the keys for all of that.</summary>
    sealed class Worker : Behaviour
    {
        public SceneObject[] things = [];
        public Vector3 aside;

        playerWeaponsManager weapons;

        protected override void OnStart()
        {
            weapons = GetBelow<playerWeaponsManager>();
            // The crates go into the scene itself and not under the player, so they do not move
            // along when he does.
            foreach (var thing in things) Scenes.Current.Add(thing);
            StartRoutine(Steps());
        }

        IEnumerator<Wait> Steps()
        {
            yield return Wait.Seconds(.5f);
            while (true)
                foreach (var tool in Contraptions.All)
                {
                    // The tool before may have thrown the crates about, so they are put back
                    // before the next is drawn. The speeds are cleared as well, or a crate would
                    // fly on from its old place.
                    for (int i = 0; i < things.Length; i++)
                    {
                        // nothing stands before who is to be healed
                        things[i].Transform.SetPose(tool == Contraptions.HealingLamp && i == 0 ? new(-3.6f, .3f, 5.6f) : places[i] + aside,
                            Quaternion.Identity);
                        things[i].Get<Body>().Velocity = things[i].Get<Body>().AngularVelocity = Vector3.Zero;
                    }
                    weapons.selectWeaponByName(tool.Thing.Name, drawSelectedWeapon: true);
                    yield return Wait.Seconds(1.8f);

                    // what holds things throws them with the second press
                    bool throws = tool == Contraptions.GravityGun || tool == Contraptions.SwarmMagnet;
                    // Pairs of seconds pressed and seconds at rest. With the 1.8 for drawing, a
                    // throwing tool takes 5.9 seconds and another 6.8, the second key included.
                    // The cast is needed because a bare list of this kind has no type of its own.
                    foreach (var (pressed, rests) in throws ? [(.5f, 1.4f), (1f, 1.2f)] : ((float, float)[])[(1.6f, .6f), (1.6f, .6f)])
                    {
                        Devices.Press(KeyCode.Mouse0);
                        yield return Wait.Seconds(pressed);
                        Devices.Release(KeyCode.Mouse0);
                        yield return Wait.Seconds(rests);
                        // Skips the second key, which the other tools get after each press of the
                        // mouse.
                        if (throws) continue;

                        Devices.Press(KeyCode.BackQuote);
                        yield return Wait.Seconds(.1f);
                        Devices.Release(KeyCode.BackQuote);
                        yield return Wait.Seconds(.2f);
                    }
                }
        }
    }
}
