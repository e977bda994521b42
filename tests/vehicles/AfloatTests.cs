namespace HollowHunt.Tests;

/// <summary>Boats on a lake: where they go, and where they stop.</summary>
public class AfloatTests : SceneTest
{
    readonly SceneObject vehicle = Boat.Make();

    boatController Drive => vehicle.Get<boatController>();
    Body Body => Drive.mainRigidbody;

    void Launch()
    {
        Site site = new(square: 64);
        Waterside.Build(site);
        foreach (var part in site.Finish()) Add(part);
        vehicle.Transform.Position = new(20, -.5f, 20);
        Add(vehicle);
        Run(3);
        Drive.changeVehicleState();
    }

    void Steer(float aside, float push) => Drive.mainInputActionManager.overrideInputValues(new(aside, push), 0, 0, true);

    [Fact]
    public void Try()
    {
        Launch();
        void Tell(string what) => Console.WriteLine(
            $"{what}: {Body.Position} v {Body.Velocity.Length():0.0} yaw {Body.Rotation.Angles.Y:0} " +
            $"pitch {Body.Rotation.Forward.Y * 57:0.0} right {Body.Rotation.Right.Y * 57:0.0}");
        Tell("rest");
        Steer(0, 1);
        for (int i = 0; i < 5; i++) { Run(1); Tell("ahead"); }
        Steer(1, 1);
        for (int i = 0; i < 12; i++) { Run(.5f); Tell("right"); }
        Steer(0, 0);
        for (int i = 0; i < 4; i++) { Run(1); Tell("coasts"); }
        Steer(0, -1);
        for (int i = 0; i < 4; i++) { Run(1); Tell("back"); }
    }

    [Fact]
    public void TryHover()
    {
        Add(new("Ground") { Position = new(0, -.5f, 0), Parts = [new BoxCollider { Size = new(4000, 1, 4000) }] });
        var craft = Add(Hovercraft.Make());
        for (int i = 0; i < 4; i++)
            Add(new("Step") { Position = new(0, .1f + i * .2f - .5f, 150 + i * 6 + 100), Parts = [new BoxCollider { Size = new(40, 1, 200) }] });
        var drive = craft.Get<hoverCraftController>();
        var body = drive.mainRigidbody;
        void Steer(float aside, float push) => drive.mainInputActionManager.overrideInputValues(new(aside, push), 0, 0, true);
        void Tell(string what) => Console.WriteLine(
            $"{what}: {body.Position} v {body.Velocity.Length():0.0} yaw {body.Rotation.Angles.Y:0} " +
            $"pitch {body.Rotation.Forward.Y * 57:0.0} right {body.Rotation.Right.Y * 57:0.0} drift {Vector3.Dot(body.Velocity, body.Rotation.Right):0.0}");
        Run(1);
        Tell("rest");
        Run(3);
        Tell("rest");
        drive.changeVehicleState();
        Run(1);
        Tell("on");
        Steer(0, 1);
        for (int i = 0; i < 6; i++) { Run(1); Tell("ahead"); }
        for (int i = 0; i < 40 && body.Position.Z < 400; i++) { Run(.5f); Tell("steps"); }
        Steer(1, 1);
        for (int i = 0; i < 12; i++) { Run(.5f); Tell("right"); }
        Steer(0, 0);
        for (int i = 0; i < 4; i++) { Run(1); Tell("coasts"); }
        Steer(0, -1);
        for (int i = 0; i < 4; i++) { Run(1); Tell("back"); }
    }
}
