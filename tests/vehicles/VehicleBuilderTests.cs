/*
 * Builds a taxi out of a finished estate car and checks names, parts and settings. The builder is
 * given a list of parts, each to be replaced, removed or left alone, and a list of settings that
 * it passes on through events. It runs twice on the same car, so the checks below also show that a
 * repeated build does no harm to the result.
 */
namespace HollowHunt.Tests;

public class VehicleBuilderTests : SceneTest
{
    [Fact]
    public void A_new_vehicle_is_made_of_a_finished_one()
    {
        var car = Add(Estate.Make());
        var (hub, drive) = (car.Get<vehicleHUDManager>(), car.Get<carController>());
        // Gives null for a piece that is gone, which the check on the remaining names relies on.
        SceneObject Piece(string name) => drive.otherCarParts.chassis.Transform.FindBelow(name)?.SceneObject;
        var inside = Piece("Seats").Transform.Parent;
        // It starts far off at 7, 7, 7, so a local position of zero later shows that the builder
        // has moved it into place.
        SceneObject bench = new("Bench") { Position = new(7, 7, 7), Parts = [new MeshRenderer()] };
        vehicleBuilder builder = new()
        {
            vehicleName = "Taxi", vehicle = car, vehicleCamera = hub.vehicleCameraManager.SceneObject, mainVehicleHUDManager = hub,
            vehiclePartInfoList =
            [
                new()
                {
                    vehicleMeshParent = inside, currentVehicleMesh = Piece("Seats"), newVehicleMesh = bench, extraVehiclePartMeshesList = { Piece("Dials") }
                },
                new()
                {
                    useVehiclePart = false, currentVehicleMesh = Piece("Chrome"), useEventOnUseVehiclePartDisabled = true,
                    eventOnUseVehiclePartDisabled = { { drive.setCanJumpState, true } }
                },
                new() { currentVehicleMesh = Piece("Trim") },
            ],
            vehicleSettingsInfoList = [new()
            {
                useFloatValue = true, floatValue = 90, eventToSetFloatValue = { drive.setMaxSpeed }, eventToSetBoolState = { drive.setRotateVehicleUpwardState }
            }],
        };
        Add(new("Builder") { builder });
        builder.buildVehicle();
        // The second run finds the bench already in place and the name already changed; neither
        // may be doubled.
        builder.buildVehicle();

        Assert.Equal(("Taxi", "Taxi Controller", "Taxi Camera", "Taxi"), (hub.vehicleName, car.Name, builder.vehicleCamera.Name, builder.SceneObject.Name));
        // Seats are replaced, Dials go with them as an extra mesh, and Chrome is switched off.
        // Trim has no new mesh, so it stays.
        Assert.Equal(["Trim"], ((string[])["Seats", "Dials", "Chrome", "Trim"]).Where(name => Piece(name) != null));
        // The builder has put the new piece into currentVehicleMesh, so that is where the bench is
        // found now.
        var made = builder.vehiclePartInfoList[0].currentVehicleMesh;
        Assert.Equal((inside, Vector3.Zero, true),
            (made.Transform.Parent, made.Transform.LocalPosition, hub.vehicleRendererList.Contains(made.Get<MeshRenderer>())));
        // The 90 comes through the float event, and the jump through the event of the part that is
        // not used.
        Assert.Equal((90f, true, true), (drive.getMaxForwardSpeed(), drive.vehicleControllerSettings.canJump, drive.rotateVehicleUpward));
        AssertLogged("New Vehicle Build: Taxi");
        Run(.5f);
    }
}
