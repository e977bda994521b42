/*
 * Fills a room with four separate exhibits, which Build places one by one: Clock, Engine, Planets
 * and Sentry. Each builds its shapes, puts the components that drive them on scene objects, and
 * ties them to buttons, triggers or a hack panel through lists of calls. They share nothing but
 * the materials, so one can be changed without the others. Sentry has the longest chain: the hack
 * panel reports success or failure, which changes guns and eyes and then, after a delay, ends the
 * use of the device.
 */
namespace HollowHunt;

/// <summary>
/// Machines that somebody collected: a hasty clock, a piston, planets behind a wall that fades, and a sentry that one
/// hacks before it trusts anybody.
/// </summary>
sealed class Wonders : HouseRoom
{
    static readonly Material
        brass = new() { Surface = SurfaceKind.Metal, Color = new(.75f, .56f, .24f), Metal = .8f, Shine = .55f, Wear = .2f },
        iron = new() { Surface = SurfaceKind.Metal, Color = new(.3f, .33f, .36f), Metal = .6f, Shine = .4f, Wear = .3f },
        paint = new() { Surface = SurfaceKind.Metal, Color = new(.2f, .32f, .3f), Shine = .4f, Wear = .4f },
        dial = new() { Surface = SurfaceKind.Plain, Color = new(.88f, .84f, .74f), Shine = .3f },
        boards = new() { Surface = SurfaceKind.Planks, Color = new(.4f, .3f, .2f) };

    public override string Name => "Wonders";
    public override int Storey => 1;

    public override void Build(Site at)
    {
        // The turn by -90 points the site's Z into the left wall, so in Clock and Engine a
        // negative z comes out into the room. Planets isn't turned: from its corner, negative x
        // and z both lead into the room.
        Clock(at.At(-Wide / 2, 1.75f, 2.6f).Turned(-90));
        Engine(at.At(-Wide / 2, 0, 5.4f).Turned(-90));
        Planets(at.At(Wide / 2, 0, Deep));
        Sentry(at.At(1.9f, 0, 2.9f).Turned(20));
    }

    static void Clock(Site wall)
    {
        const float radius = .42f;
        // The layers come forward step by step: the case ends at -.06, the dial at -.065, the hour
        // marks at -.069, and the hands start at -.07. Otherwise they would sink into one another.
        wall.Tube(iron, new(0, 0, 0), new(0, 0, -.06f), radius + .04f, sides: 36).Tube(dial, new(0, 0, -.06f), new(0, 0, -.065f), radius, sides: 36);
        // Twelve turns of 30 degrees go round once. The marks at 0, 3, 6 and 9 are .022 wide, the
        // others .01.
        for (int hour = 0; hour < 12; hour++)
            wall.Turned(roll: hour * 30).Box(iron, new(0, radius - .05f, -.067f), new(hour % 3 == 0 ? .022f : .01f, .07f, .004f));
        // it lies on its back, as its hands turn about what is up for it
        wall.Put(new("Clock")
        {
            Position = new(0, 0, -.07f), Angles = new(-90, 0, 0),
            Parts = [new clock { hours = 10, minutes = 8, speed = 60 }, Hand("hours", .022f, .22f, 0), Hand("minutes", .014f, .33f, .006f),
                Hand("seconds", .006f, .36f, .012f)]
        });
        // The trigger reaches from the wall about 2 into the room. The text is in setText and not
        // in the WorldText beside it.
        wall.Put(new("Sign")
        {
            Position = new(0, -.62f, -.02f),
            Parts = [new BoxCollider { IsTrigger = true, Center = new(0, -.4f, -1), Size = new(2, 1.6f, 2) },
                new WorldText { Size = .085f, Color = new(.2f, .13f, .08f) }, new setText { text = "Here an hour is over in a minute." }],
        });
        // The clock's site hangs 1.75 up the wall, so this goes back down to the floor, from where
        // Engine gives the same height for its light.
        wall.At(0, -1.75f, -1.1f).Shine(2.9f, Lamps.Warm, 4, 5, angle: 100);

        // The mesh is shifted within its object, so that the object's origin stays the axis: a
        // minute hand of .33 reaches from -.04 behind it to .29. The values for over are .006
        // apart for hands .003 thick, so they pass without touching.
        static SceneObject Hand(string name, float wide, float length, float over) =>
            new(name)
            {
                Parts = [new MeshRenderer
                {
                    Mesh = new MeshBuilder().Box(new(0, over, length / 2 - .04f), new(wide, .003f, length)).Build(name), Material = iron, CastsShadows = false
                }]
            };
    }

    /// <summary>A piston between two wheels, with a lever that starts and stops it.</summary>
    static void Engine(Site wall)
    {
        wall.Block(paint, new(0, .4f, -.4f), new(1.5f, .8f, .6f), Ground.Metal).Tube(iron, new(0, .8f, -.4f), new(0, 1.15f, -.4f), .14f, sides: 20)
            .Tube(brass, new(0, 1.15f, -.4f), new(0, 1.18f, -.4f), .16f, sides: 20);
        var piston = wall.At(0, 1.12f, -.4f).Put(new("Piston")
        {
            new SceneObject("Rod")
            {
                Parts = [.. new Site().Tube(Stuffs.Steel, default, new(0, .34f, 0), .04f, sides: 14)
                    .Tube(brass, new(0, .32f, 0), new(0, .4f, 0), .1f, sides: 18).Finish()]
            },
        });
        // The track looks for a child by the name "Rod", so the clip player has to sit on the
        // piston that holds the rod. One stroke lifts it .26 in .55 seconds.
        simpleObject strokes = new()
        {
            mainAnimation = new() { Clips = [new("piston", .55f) { Tracks = [new("Rod") { Position = [(0, default), (.55f, new(0, .26f, 0))] }] }] }
        };
        piston.Add(strokes.mainAnimation);
        piston.Add(strokes);

        // Two wheels, .5 to either side of the piston, that turn under one component.
        deviceToActive wheels = new() { centers = [.. new[] { -.5f, .5f }.Select(x => wall.At(x, 1, -.4f).Moving("Wheel", Wheel))] };
        piston.Add(wheels);
        // With useSingleSwitch off, the button has a list for on and one for off. The wheels are
        // told the state, but the piston gets the same bare changeState in both and goes by its
        // own, so a call from elsewhere would put the two out of step.
        wall.At(1.15f, 1.3f, -.02f).PushButton("Machine", "Start or stop", new(.4f, 1.5f, .7f), new()
        {
            useSingleSwitch = false, turnOnEvent = new() { strokes.changeState, { wheels.changeStateMachine, true } },
            turnOffEvent = new() { strokes.changeState, { wheels.changeStateMachine, false } },
        });
        wall.At(0, 0, -1.1f).Shine(2.9f, Lamps.White, 4, 5, angle: 100);

        static void Wheel(Site own)
        {
            // The axle lies along the wheel's own Y, and six spokes at steps of 60 degrees go
            // round it once.
            own.Tube(iron, new(0, -.2f, 0), new(0, .05f, 0), .025f).Tube(brass, new(0, .03f, 0), new(0, .07f, 0), .06f, sides: 16);
            for (int i = 0; i < 6; i++) own.Turned(i * 60).Box(brass, new(0, .05f, .11f), new(.02f, .02f, .16f)).Ball(iron, new(0, .05f, .2f), new(.06f));
        }
    }

    /// <summary>In the corner to the right, behind boards that vanish.</summary>
    void Planets(Site corner)
    {
        // The room's own walls close two sides of the corner. The block below closes the left
        // side, and the boards at z = -2.3 the front.
        const float wide = 2.9f, deep = 2.3f;
        float height = Shell.Height;
        corner.Block(Shell.Walls, new(-wide, height / 2, -deep / 2), new(.14f, height, deep), Ground.Wood);
        // The boards and a collider of the same size are one object, so what is seen and what
        // stops a player stay together.
        openStructure way = new()
        {
            objectsToFade = [corner.Moving("Boards", own => own.Box(boards, new(-wide / 2, height / 2, -deep), new(wide, height, .1f)),
                new BoxCollider { Center = new(-wide / 2, height / 2, -deep), Size = new(wide, height, .1f) })]
        };
        way.objectsToFade[0].Layer = GameLayers.Doors;
        // The two buttons below share this one component, from z = -2.9 outside and -1.7 inside,
        // so either undoes what the other did.
        corner.Put(new("Way in") { way });
        // one on either side: whoever runs in while they come back gets out again
        foreach (float z in (float[])[-deep - .6f, -deep + .6f])
            corner.At(-.02f, 1.3f, z).Turned(90)
                .PushButton("Boards", "Push", new(.5f, 1, 1.8f), new() { objectToCallFunctions = { way.changeStructureState } });

        var middle = corner.At(-wide / 2, 0, -deep / 2);
        // The rod ends at 1.32, inside the sun, whose ball of .22 about 1.4 begins at 1.29.
        middle.Block(Stuffs.Stone, new(0, .4f, 0), new(.5f, .8f, .5f)).Tube(brass, new(0, .8f, 0), new(0, 1.32f, 0), .012f);
        SceneObject sun = new("Sun")
        {
            Parts = [new Light { Kind = LightKind.Point, Color = new(1, .75f, .4f), Intensity = 5, Range = 4 },
                .. new Site().Ball(Stuffs.Glow(new(2.4f, 1.5f, .5f)), default, new(.22f), 20).Finish()]
        };
        SceneObject sky = new("Planets") { Position = new(0, 1.4f, 0), Parts = [sun, new solarSystem { sun = sun, speed = .8f, useDistance = true }] };
        // The last number is where a planet starts, in degrees about Y, so that they don't stand
        // in a row: .38 out at 130 degrees gives x = .29 and z = -.24. The farthest, at .74, stays
        // well within 1.15, half of the corner's depth. The solarSystem is handed the sun but not
        // the planets, which carry the tag "moving".
        foreach (var (far, size, color, turned) in new[]
        {
            (.25f, .05f, new Color(.7f, .5f, .4f), 0), (.38f, .08f, new(.3f, .45f, .7f), 130), (.54f, .07f, new(.65f, .3f, .2f), 250),
            (.74f, .13f, new(.75f, .65f, .45f), 60)
        })
            sky.Add(new SceneObject("Planet")
            {
                Tag = "moving", Position = Quaternion.Euler(0, turned, 0) * new Vector3(0, 0, far),
                Parts = [.. new Site().Ball(new() { Surface = SurfaceKind.Plain, Color = color, Shine = .3f }, default, new(size), 16).Finish()]
            });
        middle.Put(sky);
    }

    /// <summary>Shows its guns until somebody hacks it.</summary>
    static void Sentry(Site at)
    {
        at.Tube(iron, new(0, 0, 0), new(0, .06f, 0), .34f, sides: 24).Tube(iron, new(0, .06f, 0), new(0, .95f, 0), .07f, sides: 14)
            .Box(paint, new(0, 1.22f, 0), new(.5f, .54f, .3f)).Tube(iron, new(0, 1.49f, 0), new(0, 1.56f, 0), .07f, sides: 14)
            .Ball(paint, new(0, 1.66f, 0), new(.3f, .26f, .3f), 20).Solid(new(0, .85f, 0), new(.5f, 1.7f, .4f), Ground.Metal);
        simpleTurretRobot guns = new()
        {
            machineGunAnim = Gun(at.At(-.33f, 1.42f, 0), "activateMachineGun", .022f), cannonAnim = Gun(at.At(.33f, 1.42f, 0), "activateCannon", .045f)
        };
        // Two eyes in the same spot, of which one shows: the red one first, the green one after a
        // hack.
        setGameObjectActiveState angry = Eye(at, new(3, .3f, .2f), true), friendly = Eye(at, new(.3f, 2.4f, .8f), false);

        enemyHackPanel panel = new();
        electronicDevice device = new() { useMoveCameraToDevice = true };
        var prompt = Usable.Prompt("Sentry", "Hack", "Leave");
        device.TellsWayBack(prompt);
        // One method both starts and stops the panel, told by the value that goes with the call.
        device.eventOnStartUsingDevice.Add(panel.activateHackPanel, true);
        device.eventOnStopUsingDevice.Add(panel.activateHackPanel, false);

        // whoever hacks reads how it went before he looks up
        eventInfoSystem end = new() { eventInfoList = [new() { delayToActivate = 1.2f, eventToUse = new() { device.cancelUseElectronicDevice } }] };
        // Guns come out at the start through pressButton, and the same call here puts them away,
        // so it must run once for each hack that succeeds. The last entry starts the wait of 1.2
        // seconds before the device is left.
        panel.correctHackedlyFunction = new()
        {
            guns.pressButton, { angry.setActiveState, false }, { friendly.setActiveState, true }, panel.disablePanelHack, end.activateActionEventInfoList
        };
        // A failure ends the use after the same wait, but leaves guns, eyes and panel as they are,
        // so another try is possible.
        panel.incorrectlyHackedFunction = new() { end.activateActionEventInfoList };
        var body = at.Put(new("Sentry")
        {
            Tag = Usable.Tag, Layer = GameLayers.Usable, Position = new(0, 1.3f, -.16f),
            Parts =
            [
                new BoxCollider { IsTrigger = true, Center = new(0, -.2f, -.55f), Size = new(1, 1.6f, 1.2f) }, device, prompt, panel, end, guns,
                new Hackable { device = device, panel = panel, prompt = prompt },
            ],
        });
        at.Put(new("Armed from the first")
        {
            new simpleEventSystem { callOnStart = true, useEventsOnActivateAndDisabled = false, regularEventToCall = { guns.pressButton } }
        });
        // Last, because it needs the body. The first list is for success and the second for
        // failure.
        panel.hackPanel = at.At(.09f, 1.12f, -.13f).HackPanel(body, new() { panel.setCorrectlyHackedState }, new() { panel.setIncorrectlyHackedState });
    }

    static ClipPlayer Gun(Site shoulder, string name, float bore)
    {
        shoulder.Ball(iron, default, new(.16f), 14);
        // The first key repeats the barrel's Position below, so nothing jumps when the clip
        // starts. From there it slides .4 forward, out of the shoulder. Sentry chooses the clip's
        // name for each gun, and simpleTurretRobot gets the player that is returned.
        ClipPlayer slides = new() { Clips = [new(name, .6f) { Tracks = [new("Barrel") { Position = [(0, new(0, 0, .2f)), (.6f, new(0, 0, -.2f))] }] }] };
        shoulder.Put(new("Gun")
        {
            slides,
            new SceneObject("Barrel")
            {
                Position = new(0, 0, .2f), Parts = [.. new Site().Tube(Stuffs.Dark, new(0, 0, -.2f), new(0, 0, .12f), bore, sides: 14).Finish()]
            }
        });
        return slides;
    }

    static setGameObjectActiveState Eye(Site at, Color color, bool isOpen)
    {
        setGameObjectActiveState eye = new()
        {
            objectToActive = at.Put(new("Eye")
            {
                Position = new(0, 1.67f, -.13f), Parts = [new Light { Kind = LightKind.Point, Color = color, Intensity = .8f, Range = 1.6f },
                    .. new Site().Ball(Stuffs.Glow(color), default, new(.1f, .05f, .05f), 12).Finish()]
            }),
            setInitialState = true, initialState = isOpen
        };
        // The switch has an object of its own beside the eye. On the eye it would go inactive
        // along with it.
        at.Put(new("Eye's switch") { eye });
        return eye;
    }
}
