/*
 * Builds a lift for two storeys: a moving cabin, a door, sign and call button in each hall, and a
 * panel of floor buttons inside. Build makes one elevatorSystem, shares it with what the cabin
 * holds, then fills its floors list from the ground up, so that a floor's index there equals its
 * storey. Moving the cabin is left to elevatorSystem. LiftSign and LiftButtons read its state each
 * frame and use currentFloor as an index, so floors and buttons have to keep the same order.
 */
namespace HollowHunt;

/// <summary>Leads from one storey of the house to the other.</summary>
static class Lift
{
    public const float DoorWidth = 1.2f, DoorHeight = 2.15f;

    /// <summary>Metres from the middle of the shaft to the walls of the cabin, to its door, and to that of the hall.</summary>
    const float Half = 1.19f, Inner = 1.235f, Outer = House.Cell / 2;

    /// <summary>Metres from the middle of the shaft to that of the threshold.</summary>
    internal const float Sill = (Inner + Outer) / 2;

    /// <summary>
    /// Metres from the cabin's floor to its ceiling. The panel over the door fills the .35 between
    /// DoorHeight and this.
    /// </summary>
    const float High = 2.5f;

    static readonly Material
        leaf = new() { Surface = SurfaceKind.Metal, Color = new(.55f, .5f, .42f), Metal = .6f, Shine = .5f, Wear = .25f },
        walls = new() { Surface = SurfaceKind.Wood, Color = new(.42f, .24f, .14f), Shine = .5f },
        brass = new() { Surface = SurfaceKind.Metal, Color = new(.7f, .52f, .25f), Metal = .8f, Shine = .6f },
        light = Stuffs.Glow(new(1.5f, .55f, .25f));

    /// <summary>In the middle of the shaft's ground; the halls lie ahead.</summary>
    public static void Build(Site at)
    {
        // Made before the cabin, because the signs, the panel and the inner door need it while the
        // cabin is being built.
        elevatorSystem lift = new() { elevatorSpeed = 1.5f, tagToCheckToMove = [Qorvel_Utils.getFriendTag()] };
        // The trigger is 2.26 m wide in a cabin of 2.38 and reaches from .1 to 1.9 m above the
        // floor, so it touches neither walls nor ground.
        var cabin = at.Moving("Cabin", own => Cabin(own, lift), lift,
            new BoxCollider { IsTrigger = true, Center = new(0, 1, 0), Size = new(Half * 1.9f, 1.8f, Half * 1.9f) }, new SoundSource { FarDistance = 14 });
        cabin.Layer = GameLayers.Usable;
        foreach (var solid in cabin.GetAllBelow<footStepSurfaceSystem>()) solid.SceneObject.Layer = GameLayers.Doors;

        for (int storey = 0; storey < 2; storey++)
        {
            var floor = at.At(0, storey * House.Storey, 0);
            // the lift stands on the ground floor, and waits with its doors shut
            var door = floor.At(0, 0, Outer).WallDoor(leaf, DoorWidth, DoorHeight);
            Watch(floor, door);
            Sign(floor.At(0, DoorHeight + .32f, Outer + House.Wall / 2 + .02f).Turned(180), lift);
            // The call goes to the lift by the method's name and hands over the button itself, the
            // same object that is stored below as the floorButton of its storey.
            var button = floor.At(.95f, 1.25f, Outer + House.Wall / 2 + .02f).Turned(180).PushButton("Lift", "Call", new(1.6f, .9f, .3f), new()
            {
                useEventLists = false, objectToActive = cabin, activeFunctionName = nameof(elevatorSystem.callElevator), sendThisButton = true,
            });
            // LiftSign compares the local height of this marker with that of the cabin, so both
            // have to be measured from the same origin.
            lift.floors.Add(new()
            {
                name = storey == 0 ? "Ground floor" : "Upper floor", floorNumber = storey, floorPosition = floor.Put(new("Floor")).Transform,
                floorButton = button, outsideElevatorDoor = door.SceneObject
            });
        }
    }

    /// <summary>
    /// Used for the hall doors and for the cabin's own. With the cabin at a storey both barriers
    /// stand at the same place between the two doors, so whatever is on the threshold is in both.
    /// </summary>
    static void Watch(Site floor, doorSystem door) =>
        floor.Put(new("Light barrier") { Position = new(0, 1, Sill), Parts = [new LightBarrier { door = door, size = new(DoorWidth, 1.8f, .3f) }] });

    static void Cabin(Site at, elevatorSystem lift)
    {
        at.Block(Stuffs.Plates, new(0, -.05f, .02f), new(Half * 2, .1f, Half * 2 + .1f), Ground.Metal)
            .Block(walls, new(0, High + .03f, 0), new(Half * 2, .06f, Half * 2), Ground.Metal);
        foreach (int side in (int[])[-1, 1])
        {
            // The rail at the right ends at -.2, which leaves the wall free for the panel at .35.
            at.Block(walls, new(side * Half, High / 2, 0), new(.04f, High, Half * 2), Ground.Metal)
                .Rod(brass, new(side * (Half - .06f), .95f, -1), new(side * (Half - .06f), .95f, side < 0 ? 1 : -.2f), .03f);
            // Fills the front beside the door: the middle lies at (1.19 + .6) / 2 = .895 and the
            // width is .59, so it runs from .6 to 1.19.
            at.Block(walls, new(side * (Half + DoorWidth / 2) / 2, High / 2, Half), new(Half - DoorWidth / 2, High, .03f), Ground.Metal);
        }
        at.Block(walls, new(0, High / 2, -Half), new(Half * 2, High, .04f), Ground.Metal)
            .Box(Stuffs.Mirror, new(0, 1.5f, -Half + .025f), new(1.5f, 1.3f, .01f))
            .At(0, 1.5f, -Half + .032f).Turned(180).LookingGlass(1.5f, 1.3f);
        at.Block(walls, new(0, (High + DoorHeight) / 2, Half), new(DoorWidth, High - DoorHeight, .03f), Ground.Metal);
        at.Box(Stuffs.Glow(Lamps.Warm * 2.5f), new(0, High - .005f, 0), new(.9f, .01f, .9f)).Shine(High - .05f, Lamps.Warm, 4, 5);

        var door = at.At(0, 0, Inner).WallDoor(leaf, DoorWidth, DoorHeight);
        Watch(at, door);
        lift.insideElevatorDoor = door.SceneObject;
        Sign(at.At(0, (High + DoorHeight) / 2, Half - .03f), lift);
        Panel(at.At(Half - .04f, 1.4f, .35f).Turned(90), lift);
    }

    /// <summary>Over a door: the floor at which the lift is, and an arrow while it goes up or down.</summary>
    static void Sign(Site at, elevatorSystem lift)
    {
        at.Box(brass, default, new(.36f, .2f, .02f)).Box(Stuffs.Dark, new(0, 0, -.005f), new(.33f, .17f, .02f));
        LiftSign sign = new() { lift = lift, number = new() { Size = .16f, Color = Look.Ember, Font = Look.Texts }, up = Arrow(1), down = Arrow(-1) };
        at.Put(new("Where the lift is")
        {
            Position = new(0, 0, -.018f), Parts = [sign, new SceneObject("Number") { Position = new(-.06f, 0, 0), Parts = [sign.number] }, sign.up, sign.down]
        });

        static SceneObject Arrow(int up)
        {
            Site shape = new();
            // Five bars that widen from .012 to .084 make a triangle, its narrow end on the side
            // given by the sign of up. They are .014 apart but .0145 high, so no gap shows between
            // them.
            for (int i = 0; i < 5; i++) shape.Box(light, new(0, up * (.032f - i * .014f), 0), new(.012f + i * .018f, .0145f, .004f));
            return new(up > 0 ? "Up" : "Down") { Position = new(.08f, 0, 0), Parts = [.. shape.Finish()] };
        }
    }

    static void Panel(Site at, elevatorSystem lift)
    {
        elevatorFloorsPanel panel = new() { elevatorManager = lift };
        // Disabled equals Normal, so a button that cannot be pressed keeps its look, and only the
        // label's colour from LiftButtons tells the state.
        Button press = new() { Normal = new(.8f, .8f, .8f), Hovered = new(1.4f, 1.3f, 1.1f), Held = new(.5f, .5f, .5f), Disabled = new(.8f, .8f, .8f) };
        press.Clicked = new() { { panel.goToFloor, press } };
        SceneObject floors = new("Floors") { Pane.Fill(30, 30, 30, 30), new Row { Gap = 24, FillsWidth = true } };
        panel.floorButton = new("Floor")
        {
            Pane.At(Align.Center, 240, 150), new Image { Color = Look.Board.WithAlpha(1), Radius = 75 }, press,
            new SceneObject("Number") { Pane.Fill(), new Label { Font = Look.Texts, Size = 120, Color = Look.Bone, TakesPointer = false } },
        };
        press.GetFrame();
        floors.Add(panel.floorButton);
        panel.floorListContent = floors.Transform;
        at.Screen("Lift", "Choose a floor", .26f, .15f, new() { functionToUseDevice = { panel.activateElevatorFloorPanel } },
            [Screens.Field(new(.5f, .38f, .2f), 20), floors], panel, new LiftButtons { panel = panel });
    }
}

/// <summary>Tells where a lift is, and which way it goes.</summary>
public class LiftSign : Behaviour
{
    /// <summary>Seconds in which its arrow comes and goes.</summary>
    const float Blinks = .8f;

    public elevatorSystem lift;
    public WorldText number;
    public SceneObject up, down;

    /// <summary>
    /// Index of the floor on display. -1 matches no floor, so the first frame writes the number.
    /// </summary>
    int shown = -1;

    protected override void OnFrame()
    {
        // Only the sign of way counts. Closing doors count as being on the way, so the arrow comes
        // on before the cabin starts, and at rest it is 0, which hides both arrows.
        float at = lift.Transform.LocalPosition.Y, way = lift.moving || lift.closingDoors ? Height(lift.currentFloor) - at : 0;
        // Needs at least one floor in the list. With floors at 0 and 3 m, a cabin at 1.4 shows the
        // first and at 1.6 the second; exactly half way the lower index stays.
        int nearest = 0;
        for (int i = 1; i < lift.floors.Count; i++)
            if (MathF.Abs(Height(i) - at) < MathF.Abs(Height(nearest) - at)) nearest = i;
        if (nearest != shown) number.Text = lift.floors[shown = nearest].floorNumber.ToString(System.Globalization.CultureInfo.InvariantCulture);
        bool isLit = Maths.Repeat(Time.Now, Blinks) < Blinks * .7f;
        (up.Active, down.Active) = (way > 0 && isLit, way < 0 && isLit);
    }

    float Height(int floor) => lift.floors[floor].floorPosition.LocalPosition.Y;
}

/// <summary>The floor where a lift is or goes to is lit, and on its way no other can be chosen.</summary>
public class LiftButtons : Behaviour
{
    public elevatorFloorsPanel panel;

    protected override void OnFrame()
    {
        var lift = panel.elevatorManager;
        for (int i = 0; i < panel.floorButtonList.Count; i++)
        {
            var button = panel.floorButtonList[i];
            bool isGoal = i == lift.currentFloor;
            // The goal stays locked after arrival too, since currentFloor still names it; the
            // others open again once the lift stops moving.
            button.Get<Button>().Interactable = !isGoal && !lift.moving;
            button.GetBelow<Label>().Color = isGoal ? Look.Ember : Look.Bone.WithAlpha(lift.moving ? .04f : 1);
        }
    }
}
