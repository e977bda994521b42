namespace HollowHunt;

/// <summary>Two on a motorbike, and two in a small car, go round in circles: to see them lean.</summary>
public static class Riders
{
    public static readonly SceneRecipe Recipe = new("Riders", Build);

    static IEnumerable<SceneObject> Build()
    {
        foreach (var part in Stage.Day(160)) yield return part;
        SceneObject first = null;
        foreach (var (vehicle, x, push) in new[] { (Motorbike.Make(), 0f, .35f), (Cricket.Make(), 30, .4f) })
        {
            first ??= vehicle;
            vehicle.Transform.Position = new(x, .1f, 0);
            yield return vehicle;
            for (int i = 0; i < 2; i++)
            {
                var rider = CharacterTemplate.Make("Rider", Survivor.Creature, new() { usedByAI = true, canGetOnVehicles = true, canDrive = i == 0 });
                rider.Get<Animator>().Machine = Survivor.Creature.AllStates;
                rider.Transform.Position = new(x - 2, 0, -i);
                rider.Add(new Rides { On = vehicle, Drives = i == 0, Push = push });
                yield return rider;
            }
        }
        yield return Stage.Eyes(default, default, 50, new Follower { Of = first.Transform });
    }

    /// <summary>Goes along behind and beside it.</summary>
    sealed class Follower : Behaviour
    {
        public Transform Of;

        protected override void OnAfterFrame()
        {
            var from = Of.Position - Of.Forward.OnPlane(Vector3.UnitY).Normalized * 4 + Of.Right.OnPlane(Vector3.UnitY).Normalized * 1.6f
                + new Vector3(0, 1.5f, 0);
            Transform.SetPose(from, Quaternion.Look(Of.Position + new Vector3(0, .8f, 0) - from));
        }
    }

    sealed class Rides : Behaviour
    {
        public SceneObject On;
        public bool Drives;
        public float Push;

        bool sits;

        protected override void OnFrame()
        {
            var hub = On.Get<vehicleHUDManager>();
            if (!sits)
            {
                sits = true;
                hub.setCurrentPassenger(SceneObject);
                hub.activateDevice();
            }
            if (Drives)
                hub.mainVehicleController.mainInputActionManager.overrideInputValues(
                    new(Time.Now < 4 ? 0 : .5f, Time.Now < 2 ? 0 : hub.mainRigidbody.Velocity.Length() < 8 ? Push : 0), 0, 0, true);
        }
    }
}
