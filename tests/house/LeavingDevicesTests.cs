/*
 * Checks that the visitor can walk again after using a device, whether he leaves by key, is hit or
 * dies. Each case is one room and one way of stopping, and goes through that room's devices one
 * after another in a single visit, so a device also has to work in the state the one before it
 * left behind.
 */
namespace HollowHunt.Tests;

/// <summary>Somebody stops using a thing, whatever makes him stop: he walks on.</summary>
public class LeavingDevicesTests : HouseTest
{
    static readonly (string Room, string Device)[] devices =
    [
        (nameof(Study), "Note"), (nameof(Study), "Padlock"), (nameof(Gallery), "Statues"), (nameof(MusicRoom), "Piano"), (nameof(MusicRoom), "Radio"),
        (nameof(Vault), "Keypad"), (nameof(Vault), "Security camera"), (nameof(Office), "Computer"), (nameof(Wonders), "Sentry"),
    ];

    public static TheoryData<string, string> Ways
    {
        get
        {
            TheoryData<string, string> all = new();
            // Distinct keeps a room with several devices from being listed twice: six rooms and
            // three ways make 18 cases.
            foreach (string room in devices.Select(device => device.Room).Distinct())
                foreach (string how in (string[])["Escape", "blow", "death"]) all.Add(room, how);
            return all;
        }
    }

    [Theory, MemberData(nameof(Ways))]
    public void He_takes_a_step(string room, string how)
    {
        Visit(Array.Find(HouseRoom.All, r => r.GetType().Name == room));
        var enemy = Add(new("Enemy"));
        foreach (string name in devices.Where(device => device.Room == room).Select(device => device.Device))
        {
            var device = Scenes.FindAll<deviceStringAction>().Find(d => d.deviceName == name).Transform;
            var place = device.ToWorldPoint(new(0, 0, -.7f));
            float yaw = device.Angles.Y;
            // The script is text, so numbers are written in the invariant culture; a decimal comma
            // would change it. The height comes from the storey the device is on, not from the
            // device itself.
            Play(FormattableString.Invariant($"at {place.X} {(place.Y > House.Storey ? House.Storey : 0) + .03f} {place.Z} {yaw}\n wait .7\n key E\n wait 1"));
            Assert.True(visitor.usingDevice, $"{name} isn't used");
            enemy.Transform.Position = visitor.Transform.ToWorldPoint(new(0, 0, -1));
            if (how == "Escape") Play("key Escape");
            else if (how == "death") applyDamage.killCharacter(visitor.SceneObject);
            else applyDamage.checkToDamageQorvelCharacterExternally(12, visitor.SceneObject, enemy);
            // the dead come back
            Run(how == "death" ? 11 : 1.5f);
            var before = visitor.Transform.Position;
            string told = Play("key S .7\n tell")[^1];
            // Being free on paper isn't enough: the key held for .7 has to move him by more than
            // .35.
            Assert.True(Vector3.Distance(before, visitor.Transform.Position) > .35f, $"{name}: {told}");
        }
    }
}
