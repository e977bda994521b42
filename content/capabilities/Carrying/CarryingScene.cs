/*
 * Plays an endless demonstration of carrying and throwing with a player whom a routine steers in
 * place of a person. Build sets up the corner, daylight and a player who can carry, then adds a
 * Porter, seen from behind or through his eyes. From OnStart on, Steps repeats one round: carry a
 * crate, bring a thing to its slot, throw a ball at the tins, throw a crate, then pull things in
 * by power and launch them. StandBefore sets him in place before most steps, and the waits between
 * calls give movement and physics time to finish.
 */
namespace HollowHunt;

/// <summary>Somebody carries a crate to another place and a stone to its slot, and throws a ball at tins, over and over.</summary>
public static class CarryingScene
{
    public static readonly SceneRecipe Recipe = new("Carrying", () => Build(fromBehind: true)),
        FromWithin = new("Carrying through his eyes", () => Build(fromBehind: false));

    static IEnumerable<SceneObject> Build(bool fromBehind)
    {
        Site site = new();
        CarryingCorner.Build(site);
        var player = PlayerTemplate.Make(fromBehind: fromBehind, capabilities: [new Carrying()]);
        player.GetBelow<Flashlight>().SceneObject.Get<Light>().Enabled = false;
        // Porter has to sit on the object of the playerController, because he looks up the legs,
        // the hands, the power and the components manager on his own object.
        player.GetBelow<playerController>().SceneObject.Add(new Porter());
        return [.. site.Finish(), .. Stage.Day(), player];
    }

    sealed class Porter : Behaviour
    {
        playerController legs;
        grabObjects hands;

        protected override void OnStart()
        {
            (legs, hands) = (Get<playerController>(), Get<grabObjects>());
            StartRoutine(Steps());
        }

        IEnumerator<Wait> Steps()
        {
            yield return Wait.Seconds(1);
            // Each round begins from poses taken from the things themselves, so where the last
            // round left him doesn't matter.
            while (true)
            {
                // A crate counts here only if it lies higher than .4, while the throw later in the
                // round takes the first crate found at any height.
                StandBefore(Scenes.FindAll<grabPhysicalObjectSystem>().Find(l => l.SceneObject.Name == "Crate" && l.Transform.Position.Y > .4f).Transform,
                    .9f, 0);
                yield return Wait.Seconds(.5f);
                hands.inputGrabObject();
                yield return Wait.Seconds(2.5f);
                // The override with true pushes him until the one with false and zeros ends it, so
                // the wait between them decides how far he walks: two seconds here, one and a half
                // on the way to the slot.
                legs.playerInput.overrideInputValues(1, 0, true);
                yield return Wait.Seconds(2);
                legs.playerInput.overrideInputValues(0, 0, false);
                yield return Wait.Seconds(.5f);
                hands.inputReleaseToLaunchObject();
                yield return Wait.Seconds(1.5f);

                StandBefore(Scenes.FindAll<objectToPlaceSystem>()[0].Transform, .9f, 0);
                yield return Wait.Seconds(.5f);
                hands.inputGrabObject();
                yield return Wait.Seconds(1);
                // The slot is found by name, "Slot " and the objectName of what he holds. If he
                // holds nothing, or no such slot exists, his own Transform stands in and he merely
                // steps back by 2.
                StandBefore(Scenes.FindObject("Slot " + hands.getGrabbedObject()?.Get<objectToPlaceSystem>()?.objectName)?.Transform ?? Transform, 2, 0);
                yield return Wait.Seconds(.5f);
                legs.playerInput.overrideInputValues(0, 1, true);
                yield return Wait.Seconds(1.5f);
                legs.playerInput.overrideInputValues(0, 0, false);
                yield return Wait.Seconds(1.5f);

                var machine = Scenes.Find<objectDistributorSystem>();
                machine.spawnObject();
                var ball = machine.currentObjectSpawned;
                StandBefore(Scenes.FindAll<Body>().Find(b => b.SceneObject.Name == "Beans").Transform, 5, 6);
                yield return Wait.Seconds(.5f);
                // Comes after StandBefore, since the point is reckoned from his pose: .6 to the
                // side, 1 up and 1.5 ahead. The ball is then handed to him directly, without
                // aiming at it.
                ball.Transform.Position = Transform.ToWorldPoint(new(.6f, 1, 1.5f));
                hands.grabCurrenObject(ball);
                yield return Wait.Seconds(1.5f);
                hands.inputHoldToLaunchObject();
                yield return Wait.Seconds(.9f);
                hands.inputReleaseToLaunchObject();
                yield return Wait.Seconds(2);

                StandBefore(Scenes.FindAll<grabPhysicalObjectSystem>().Find(l => l.SceneObject.Name == "Crate").Transform, .9f, 0);
                yield return Wait.Seconds(.5f);
                hands.inputGrabObject();
                yield return Wait.Seconds(1);
                hands.inputHoldToLaunchObject();
                yield return Wait.Seconds(.9f);
                hands.inputReleaseToLaunchObject();
                yield return Wait.Seconds(2);

                var power = Get<grabObjectsPowerSystem>();
                power.inputGrabObjects();
                for (float passed = 0; passed < 3.5f; passed += Time.FrameTime)
                {
                    // Unlike the single hold for one object, this one is called again in each
                    // frame, from 2.5 seconds until the loop ends at 3.5. So it needs a loop by
                    // frames and not one long wait.
                    if (passed > 2.5f) power.inputHoldToLaunchObjects();
                    yield return Wait.Frame;
                }
                power.inputReleaseToLaunchObjects();
                yield return Wait.Seconds(2);
            }
        }

        /// <summary>
        /// Puts him on the ground, away metres short of the thing along the world's Forward, and
        /// facing it. Body and camera are turned straight first, and then the camera's own look
        /// angle is set, with down as its second part: 0 looks level, and 6 is used for the tins.
        /// </summary>
        void StandBefore(Transform thing, float away, float down)
        {
            Transform.SetPose(thing.Position.WithY(0) - Vector3.Forward * away, Quaternion.Identity);
            legs.playerCameraGameObject.Transform.Rotation = Quaternion.Identity;
            Get<playerComponentsManager>().mainPlayerCamera.setLookAngleValue(new(0, down));
        }
    }
}
