/*
 * Takes a survivor into each way of moving about, breaks in on it, and compares him with what he
 * was before. The entries in ways tell how to start each one; Begin builds a yard for it, GetOn
 * plays its steps, and PutOnLawn brings him back to a common spot. The main theory records Self
 * once and then runs all Interruptions on the same survivor in the same scene, gathering faults as
 * it goes, so what one round leaves behind reaches the next. Other tests save and load halfway,
 * carry a blade through a glide, and compare the conditions by which movements begin.
 */
using Xunit.Sdk;

namespace HollowHunt.Tests;

/// <summary>Each way to get about against all that can come between. Whoever adds a way adds its line to <see cref="ways"/>.</summary>
/// <remarks>Afterwards he stands like anybody else: with his own body, weight, view, movements, hands and keys.</remarks>
public class WaysAboutTests : SceneTest
{
    /// <param name="Steps">From the spot where its piece of the playground begins until he is at it; lines are parted by "|".</param>
    sealed record Entry(Func<Capability> Way, string Steps)
    {
        /// <summary>For what has no piece of the playground: the ability that he uses, and where in its own corner he begins.</summary>
        public (string Name, Vector3 Place)? Ability { get; init; }
        /// <summary>Whether he is at it; else by whether somebody has hold of him.</summary>
        public Func<playerController, bool> IsAtIt { get; init; } = static who => who.IsHeld;
        /// <summary>By C, and then he falls at once. Nobody can let go of water, and who shoots upwards goes on for a while.</summary>
        public bool LetsGo { get; init; } = true;
        /// <summary>It takes one in his hands, or leaves them free to draw it.</summary>
        public bool HasGun { get; init; }
        /// <summary>It carries him along on his feet, and he may shoot meanwhile.</summary>
        public bool Rides { get; init; }
        /// <summary>The key by which he ends what he has taken along; null for a way that stays where it is.</summary>
        public KeyCode? Ends { get; init; }
    }

    /// <summary>
    /// Way is a function because Begin and GetOn each make a capability of their own. GetOn turns
    /// Steps into script lines and afterwards releases W, but no other key. That is why the
    /// jetpack's steps, which end with Space down, start with "up Space": the next round needs a
    /// fresh press.
    /// </summary>
    static readonly Dictionary<string, Entry> ways = new()
    {
        ["Hanging from a bar"] = new(() => new FromABar(), "key W .1"),
        ["Rock climbing"] = new(() => new RockClimbing(), "key W 1.5"),
        ["Ledges"] = new(() => new Ledges(), "down W | wait .2 | key Space .05 | wait .45 | up W | wait .4"),
        ["Ladders"] = new(() => new Ladders(), "key W 1.4"),
        ["Ropes"] = new(() => new Ropes(), "down LeftShift | down W | wait .3 | key Space .05 | wait .8 | up W | up LeftShift"),
        ["Balancing"] = new(() => new Balancing(), "key W 2 | wait .3"),
        ["Rails"] = new(() => new Rails(), "key W 1.2") { LetsGo = false, Rides = true },
        ["Sliding"] = new(() => new Sliding(), "key W 1.5") { LetsGo = false, Rides = true },
        ["Swimming"] = new(() => new Swimming(), "key W 1 | wait 2.5") { LetsGo = false },
        ["Jetpack"] = new(() => new Jetpack(), "up Space | key W .5 | wait .3 | down Space | wait 1") { LetsGo = false, HasGun = true },
        ["Glider"] = new(() => new Gliding(), "key W 1.2 | key J .1 | wait .5"),
        ["Wall running"] = new(() => new WallRunning(), "down W | wait .3 | key Space .05 | wait .6") { IsAtIt = static who => who.wallRunningActive },
        ["Chimneys"] = new(() => new Chimneys(), "key W .75 | key Space .05 | wait .6"),
        ["Rolling off"] = new(() => new Rolling(), "down W | wait 1.8 | key C .05 | wait .1")
        {
            IsAtIt = static who => who.checkFallStatePaused && !who.playerOnGround, LetsGo = false, HasGun = true
        },
        ["Firing dive"] = new(() => new Diving(), "key Mouse0 .05 | wait 1.6 | down W | wait .4 | key J .05 | wait .2")
        {
            IsAtIt = static who => who.Get<bulletTimeFiringSystem>().movementActive, LetsGo = false, HasGun = true
        },
        ["Flying"] = new(() => new Flying(), "key W .6 | wait .6") { LetsGo = false, HasGun = true },
        ["Being pulled by a hook"] = new(() => new Powers(), "key Q .05 | wait .4") { Ability = ("Grappling hook", new(5.5f, 0, 15)), LetsGo = false },
        ["Swinging on a hook"] = new(() => new Powers(), "down W | wait .95 | key Space .05 | wait .2 | key Q .05 | wait .5 | up W")
        {
            Ability = ("Grappling hook", new(0, 0, 16)), LetsGo = false
        },
        ["Being a ball"] = new(() => new BallShape(), "key F7 .1 | wait .6 | key W .3")
        {
            IsAtIt = static who => who.sphereModeActive, LetsGo = false, Ends = KeyCode.F7
        },
    };

    /// <summary>
    /// Only names go to xUnit, and each test looks up its entry by name. The entries hold
    /// delegates, which xUnit couldn't serialise to list every case separately.
    /// </summary>
    public static TheoryData<string> Names => [.. ways.Keys];

    /// <summary>
    /// Find fills hub and who and has to be called again after a scene is loaded. Begin alone sets
    /// corner and kart, so after loading they still refer to the scene before, and GetOn, which
    /// needs corner, is of no use there.
    /// </summary>
    playerComponentsManager hub;
    playerController who;
    Transform corner;
    Entry way;
    SceneObject kart;

    /// <summary>What may happen to somebody in the middle of it.</summary>
    Dictionary<string, Action> Interruptions => new()
    {
        ["nothing"] = () => Run(.5f),
        ["a scratch"] = () => Hit(3),
        ["a blow"] = () => Hit(22),
        ["falling limp"] = () => { hub.mainRagdollActivator.damageToFall(); Run(8); },
        ["death"] = () => { Hit(1000); Run(11); },
        ["another way to move"] = () =>
        {
            OtherWay other = new() { behaviorName = "Other", mainPlayerController = who, canBeActivatedIfOthersBehaviorsActive = true,
                disableAllOthersBehaviorsOnActive = true };
            who.SceneObject.Add(other);
            other.Go(true);
            Run(.3f);
            // A way without a key in Ends has to make room for the newcomer. The ball has F7 there
            // and must stay a ball, so for it the newcomer may not become active.
            Assert.True(other.behaviorCurrentlyActive == (way.Ends == null), "doesn't give way to another, or drops what he has become");
            // Ended and removed again, so that the following rounds don't meet a second way on
            // him.
            other.Go(false);
            other.Destroy();
            Run(.3f);
        },
        ["a car"] = () =>
        {
            kart.Get<vehicleHUDManager>().IKDrivingManager.setDriverExternally(who.SceneObject);
            RunUntil(() => who.driving, 8);
            Run(1);
            // The seat takes the place of whatever held him, so a second after he sits no hold may
            // be left.
            Assert.False(who.IsHeld, "sits in a car and is held");
            // Using the same device once more gets him out.
            hub.mainUsingDevicesSystem.useCurrentDevice(kart);
            RunUntil(() => !who.driving, 8);
            Run(1.5f);
        },
        ["a menu"] = () => Play("key Escape\n wait .4\n key Escape\n wait .4"),
        ["drawing a gun"] = () =>
        {
            Play("key Tab\n wait 1.5");
            // For ways that don't ride, the theory itself judges the gun: it puts it away where
            // HasGun is set, and calls it a fault otherwise.
            if (!way.Rides) return;

            Assert.True(hub.mainPlayerWeaponsManager.isUsingWeapons(), "has no hands for a gun");
            // The entries that ride don't set HasGun, so the theory wouldn't put their gun away.
            // It is done here, on firm ground.
            PutOnLawn();
            Play("wait .6\n key Tab\n wait 1");
        },
        ["another gravity"] = () =>
        {
            // The vector points up, not down: for a second he stands by X, then Y is up again and
            // he gets 1.5 seconds to right himself.
            hub.mainGravitySystem.changeGravityDirectionDirectly(Vector3.UnitX, true);
            Run(1);
            hub.mainGravitySystem.changeGravityDirectionDirectly(Vector3.UnitY, true);
            Run(1.5f);
        },
        ["a teleport"] = () => { PutOnLawn(); Run(.3f); Assert.False(way.Ends == null && way.IsAtIt(who), "is at it elsewhere"); },
        ["leaving the scene"] = () =>
        {
            who.SceneObject.Active = false;
            Run(.2f);
            who.SceneObject.Active = true;
            Run(.3f);
        },
        ["what he hangs on moves"] = () =>
        {
            // Ways that hold him without a thing to hold on to have nothing to move, and this
            // round then only checks that he recovers from the way itself.
            if (who.HeldOn is not { } on) return;

            float away = Vector3.Distance(who.Transform.Position, on.Position);
            // Thirty frames out and thirty back: at the farthest the thing is .6 away in X and .3
            // in Y, and it ends where it began. If he comes off on the way, the loop stops and the
            // distance isn't checked.
            for (int i = 0; i < 60 && way.IsAtIt(who); i++)
            {
                // there and back
                on.Position += new Vector3(.02f, .01f, 0) * (i < 30 ? 1 : -1);
                RunFrame();
            }
            if (way.IsAtIt(who) && !way.Rides) Assert.InRange(Vector3.Distance(who.Transform.Position, on.Position), away - .3f, away + .3f);
        },
        ["what he hangs on is gone"] = () =>
        {
            if (who.HeldOn is not { } on) return;

            // Nothing puts the destroyed thing back and all rounds share one scene, so this entry
            // has to stay the last: a later round couldn't get him onto it again.
            on.SceneObject.Destroy();
            Run(.3f);
            Assert.False(who.IsHeld, "hangs on nothing");
        },
    };

    /// <summary>All that a way to move may have changed about him.</summary>
    string Self()
    {
        var (view, inputs) = (hub.mainPlayerCamera, hub.mainPlayerInputManager);
        var capsule = who.capsule;
        var body = who.mainRigidbody;
        var animator = who.animator;
        // One decimal is enough to tell states apart, and hides the small remains of values that
        // are still fading out.
        string Number(string name) => $"{name} {animator.GetFloat(name):0.0}";
        // Difference compares these lines by their position, so their number and order must not
        // depend on his state. His place is left out on purpose of the comparison: only what he is
        // counts, not where he stands.
        return string.Join('\n',
            $"keys: {hub.Now}, without {string.Join(", ", from page in inputs.multiAxesList where !page.currentlyActive select page.axesName)}",
            $"held by: {who.Claims}{who.currentExternalControllerBehaviorName}, moves: {who.canMove}, on the ground: {who.playerOnGround}",
            $"capsule: {capsule.Height:0.00} {capsule.Radius:0.00} {capsule.Center} trigger {capsule.IsTrigger} on {capsule.Enabled}",
            $"weight: {who.gravityForce} x {who.gravityMultiplier}, {body.Mass} kg, drag {body.Drag}, kinematic {body.IsKinematic}, "
                + $"falls without harm {who.checkFallStatePaused || who.fallDamageCheckPaused}",
            $"friction: {capsule.Material?.Friction}, upright: {who.Transform.Up.Same(Vector3.UnitY)}, below: {who.Transform.Parent?.Name}",
            $"view: {view.currentStateName}, changes {view.isChangeCameraViewEnabled()}, body turns {!view.ignorePlayerRotationToCameraOnFBA}"
                + $" {!view.ignoreHorizontalCameraRotationOnFBA}, sees {view.getMainCamera().FieldOfView:0}",
            $"movement: {animator.CurrentState().Name}, {Number("External Behavior Active")}, {Number("Action ID")}, {Number("Horizontal Action")}, "
                + $"{Number("Vertical Action")}, {Number("Air ID")}, {Number("Air Speed")}, {Number("OnGround")}, {Number("Idle ID")}",
            $"time: {Time.Scale}, {Time.PhysicsStep}",
            $"hands: {hub.mainPlayerWeaponsManager.isUsingWeapons()}, steps: {hub.mainFootStepManager.leftFootStep.ActiveAndEnabled}");
    }

    [Theory, MemberData(nameof(Names))]
    public void Whatever_comes_between_he_is_himself_afterwards(string name)
    {
        Begin(ways[name]);
        PutOnLawn();
        // Time to settle, because everything after is measured against this one record.
        Run(2);
        string before = Self();
        List<string> faults = [];
        foreach (var (interruption, happens) in Interruptions)
        {
            try
            {
                // Inside the try, so that failing to get started becomes a fault of this round and
                // the others still run.
                GetOn();
                happens();
                // Some interruptions have already taken him off, and then there is nothing to let
                // go of.
                if (who.IsHeld && way.LetsGo)
                {
                    Tap(KeyCode.C);
                    Assert.False(who.IsHeld, "doesn't let go");
                    Run(.2f);
                    Assert.True(who.playerOnGround || who.getVerticalSpeed() < -1, "neither stands nor falls");
                }
                PutOnLawn();
                // Being set on the lawn doesn't undo a change of shape; only its own key does.
                // After a death, say, he may already be himself, and pressing the key then would
                // change him again.
                if (way.Ends is { } key && way.IsAtIt(who)) Tap(key);
                RunUntil(() => who.playerOnGround && !who.IsHeld && who.canMove, 8);
                bool hasGun = hub.mainPlayerWeaponsManager.isUsingWeapons();
                // Self records whether weapons are in use, so a gun that is allowed has to go away
                // before the comparison. A gun left over from any other interruption shows up
                // there as a difference.
                if (way.HasGun && hasGun) Tap(KeyCode.Tab);
                else if (hasGun && interruption == "drawing a gun") faults.Add("draws a gun with hands that hold on");
                Run(3);
                string after = Self();
                if (after != before) faults.Add($"{interruption}:\n{Difference(before, after)}");
                // Equal values could still hide somebody who can't move, so he must get at least 1
                // away in a second of W.
                var from = who.Transform.Position;
                Tap(KeyCode.W, 1);
                if (Vector3.Distance(from, who.Transform.Position) < 1) faults.Add($"{interruption}: doesn't walk");
            }
            catch (Exception wrong) when (wrong is IAssertionException)
            {
                // Failed assertions are gathered along with his state at that moment. Any other
                // exception isn't caught and ends the test at once.
                faults.Add($"{interruption}: {wrong.Message}\n{Self()}");
            }
            // Outside the try, so that a round which failed while he was held doesn't hand that
            // hold to the next.
            who.LetGo();
        }
        Assert.True(faults.Count == 0, string.Join("\n\n", faults));
    }

    [Theory, MemberData(nameof(Names))]
    public void Whoever_saves_in_the_middle_of_it_plays_on_after_loading(string name)
    {
        Begin(ways[name], isKept: true);
        GetOn();
        var saves = hub.mainSaveGameSystem;
        // Slot 1 is chosen by hand in place of a menu, and the same number is loaded below.
        saves.startGameSystem();
        (saves.currentButtonIndex, saves.canSave) = (1, true);
        saves.saveGame();
        // Keys that the steps left down would otherwise go on acting in the loaded game.
        Devices.ReleaseAll();
        saves.loadGameBySlotIndex(1);
        Run(4);
        Find();
        // Of all the ways only the ball has F7 in Ends. It has to survive saving as a shape, and
        // nobody else may come back as one.
        Assert.Equal(way.Ends == KeyCode.F7, who.sphereModeActive);
        if (who.sphereModeActive) Tap(KeyCode.F7);
        RunUntil(() => (who.playerOnGround || who.IsHeld) && who.canMove, 4);
        Assert.Equal(100, hub.mainHealth.healthAmount);

        var view = hub.mainPlayerCamera.Transform.Forward;
        Play("mouse 500 0 .3");
        // A dot product of .98 is about 11 degrees, so the view must have turned by more than
        // that.
        Assert.True(Vector3.Dot(view, hub.mainPlayerCamera.Transform.Forward) < .98f, "doesn't look about");
        // there may be a wall on one side of him, or what he held on to
        var from = who.Transform.Position;
        // The greatest distance from the start after any of the four keys. Blocked by a wall at W
        // but .8 away after S, he passes; somebody still held needn't move at all.
        float farthest = 0;
        foreach (var key in (KeyCode[])[KeyCode.W, KeyCode.S, KeyCode.A, KeyCode.D])
        {
            Tap(key, .6f);
            farthest = MathF.Max(farthest, Vector3.Distance(from, who.Transform.Position));
        }
        Assert.True(farthest > .5f || who.IsHeld, $"doesn't walk\n{Self()}");
        PutOnLawn();
        RunUntil(() => who.playerOnGround && !who.IsHeld, 4);
    }

    [Fact]
    public void A_blade_is_on_his_back_while_both_hands_hold_wings_and_in_his_hand_again_afterwards()
    {
        MeleeWeapons rack = new();
        foreach (var thing in Yard.Build(new HollowHunt.Belongings(), new Carrying(), new FireWeapons(), rack, new Gliding())) Add(thing);
        Run(1);
        Find();
        var at = Scenes.FindAll<CornerMark>().Find(mark => mark.exhibit == rack).Transform;
        var sabre = at.ToWorldPoint(new(-2.3f, 0, 3.2f));
        var told = Play(FormattableString.Invariant($"at {sabre.X} .1 {sabre.Z} {at.Angles.Y}\n wait .5\n tell\n key E\n wait 1.5"));
        // The answer to "tell" serves as the message, to show what was in reach if the blade
        // wasn't taken.
        Assert.True((hub.Now & While.Blade) != 0, told[0]);

        // once he is in the middle of a blow
        foreach (string first in (string[])["", "key Mouse0\n wait .1\n"])
        {
            // J opens the wings during the fall from 30. The first pass does so with the blade at
            // rest, the second .1 after a blow has begun.
            Play($"at 0 30 -6 0\n wait .3\n {first} key J\n wait 1");
            Assert.Equal((true, false), (who.IsHeld, hub.mainGrabObjects.isGrabbedObject()));
            Play("key J\n at 0 0 -6 0\n wait 1.5");
            Assert.True(hub.mainGrabObjects.isCarryingMeleeWeapon(), "has lost it");
        }
        // Tab puts the blade away before the flight. Closing the wings may give back only what
        // opening them took from his hand, so here it stays empty.
        Play("key Tab\n wait 1.5\n at 0 30 -6 0\n wait .3\n key J\n wait 1\n key J\n at 0 0 -6 0\n wait 1.5");
        Assert.False(hub.mainGrabObjects.isGrabbedObject(), "draws what he had put away");
    }

    [Fact]
    public void Each_movement_has_a_number_of_its_own()
    {
        var begins = Capability.All.Select(one => one.Moves(Survivor.Creature)).SelectMany(moves => moves?.FromAny ?? []).ToList();
        // Each pair is compared, and also each transition with itself, which passes because its
        // target is the same. Two different targets with equal conditions in the same order would
        // leave nothing to tell which movement is meant.
        foreach (var one in begins)
            foreach (var other in begins)
                Assert.True(one.To == other.To || !one.Conditions.SequenceEqual(other.Conditions), $"{one.To} begins with {other.To}");
    }

    void Begin(Entry chosen, bool isKept = false)
    {
        way = chosen;
        var learned = way.Way();
        // A way with a piece of the playground is tried there, anything else in its own corner. In
        // that second case place and learned are one object, which Distinct below keeps from being
        // built twice.
        Exhibit place = learned is WayAbout piece ? new Playground([piece]) : learned;
        // Guns, driving and walking on walls come along for the interruptions that need them.
        Exhibit[] exhibits = [.. new[] { place, learned }.Distinct(), new FireWeapons(), new Driving(), new WallWalking()];
        if (isKept)
        {
            // Loading a saved game has to be able to build the scene again, so it is registered
            // with a function that builds it, not just added piece by piece.
            Scenes.BuildList.Add(EveryScene.Complete(new("Yard", () => Yard.Build([.. exhibits, new SavedGames()]))));
            Scenes.Load(0);
        }
        else foreach (var thing in Yard.Build(exhibits)) Add(thing);
        Run(1);
        Find();
        corner = Scenes.FindAll<CornerMark>().Find(mark => mark.exhibit == place).Transform;
        if (way.Ability is { } used) hub.mainPlayerAbilitiesSystem.setCurrentAbilityByName(used.Name);
        kart = Kart.Make();
        kart.Transform.Position = new(3, .1f, -8);
        Add(kart);
    }

    void Find()
    {
        who = Qorvel_Utils.findMainPlayerOnScene().Get<playerController>();
        hub = who.Get<playerComponentsManager>();
    }

    /// <summary>To where its piece of the playground begins.</summary>
    void GetOn()
    {
        // The capability made here serves only to ask for its stretch. An entry that is no
        // WayAbout must set Ability, or reading its Value throws.
        var (place, yaw) = way.Way() is WayAbout piece ? Trail.Spot(piece.Stretch) : (way.Ability.Value.Place, 0);
        var at = corner.ToWorldPoint(place);
        Play(string.Create(System.Globalization.CultureInfo.InvariantCulture,
            $"at {at.X} {at.Y} {at.Z} {corner.Angles.Y + yaw}\n wait .4\n {way.Steps.Replace("|", "\n")}"));
        Assert.True(way.IsAtIt(who), "isn't at it");
        // whatever comes between comes now, before he feels it
        Devices.Release(KeyCode.W);
    }

    void PutOnLawn() => Play("at 0 0 -6 0");

    void Hit(float damage)
    {
        // The blow goes the way he faces and lands one unit above his origin. The wait lets the
        // reaction play.
        hub.mainHealth.Receive(new(damage, who.Transform.Forward, who.Transform.Position + Vector3.Up));
        Run(1.2f);
    }

    /// <summary>
    /// Gives the new line first and the old one after "not": a changed time scale reads "time: 0.5,
    /// …" and then "not time: 1, …".
    /// </summary>
    static string Difference(string before, string after) => string.Join('\n',
        from pair in before.Split('\n').Zip(after.Split('\n')) where pair.First != pair.Second select $"  {pair.Second}\n  not {pair.First}");

    /// <summary>
    /// Lets a test start and end a bare behavior directly, without keys or a place.
    /// </summary>
    sealed class OtherWay : externalControllerBehavior
    {
        public void Go(bool state)
        {
            if (state) Begin(new());
            else End();
        }
    }

    /// <summary>The simplest way that there is: he hangs where he is.</summary>
    sealed class FromABar : WayAbout
    {
        public override string Name => "Bar";
        /// <summary>
        /// Borrows the ladder's stretch as a place to start from. The playground is built with this
        /// one piece, so no ladder is in the way.
        /// </summary>
        public override Stretch Stretch => Stretch.Ladder;
        public override void Build(Site at) => at.Put(new("Bar") { Position = new(0, 2.2f, 0) });

        public override void Give(playerComponentsManager character, SceneObject player) => Teach(character, new HangsFromBar { behaviorName = "Bar" });
    }

    sealed class HangsFromBar : externalControllerBehavior
    {
        SceneObject bar;

        protected override void OnFrame()
        {
            // W alone takes hold, so a W kept down would have him back on the bar as soon as he
            // let go. GetOn releases it for that reason.
            if (behaviorCurrentlyActive || mainPlayerController.rawAxisValues.Y <= 0) return;

            bar ??= Scenes.FindAll<Transform>().Find(part => part.Name == "Bar")?.SceneObject;
            // With the bar 2.2 above his origin, 2.5 leaves him about 1.2 to either side.
            if (bar != null && Vector3.Distance(bar.Transform.Position, playerTransform.Position) < 2.5f)
                Begin(new() { On = bar.Transform, Movement = 8632946 });
        }
    }
}
