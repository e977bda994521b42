namespace HollowHunt;

/// <summary>
/// A screen for two: each half has its camera, its menu and its pointer. The left one belongs to keyboard and mouse,
/// the right one to the first gamepad.
/// </summary>
public static class TwoPlayers
{
    public static readonly SceneRecipe Recipe = new("Two players", Build);

    static IEnumerable<SceneObject> Build()
    {
        foreach (var part in Stage.Day()) yield return part;
        for (int i = 0; i < 5; i++) yield return Stage.Part("Pillar", Stage.Floor, new(-4 + i * 2, 1.2f, 7 + i % 2), new(.5f, 2.4f, .5f));
        for (int player = 0; player < 2; player++)
        {
            Camera eye = new() { Viewport = new(player * .5f, 0, .5f, 1), FieldOfView = 60 };
            yield return new("Eyes") { Position = new(player * 3 - 1.5f, 1.6f, 0), Angles = new(2, player * 20 - 10, 0), Parts = [eye] };
            yield return new("Menu")
            {
                new Canvas { Player = player, Space = CanvasSpace.Camera, Camera = eye, ReferenceSize = new(960, 1080) },
                Pieces.Panel("Choice", Pane.At(Align.Center, 560, 330), Pieces.Button("Continue", null), Pieces.Button("Options",
                    null), Pieces.Button("Quit", null)), Pointing(player, eye),
            };
        }
    }

    static SceneObject Pointing(int player, Camera eye)
    {
        SceneObject hand = new("Hand")
        {
            Pane.At(Align.Center, 34, 34), new Image { Color = player == 0 ? Color.Clear : Look.Ember, Radius = 17, Line = 4, TakesPointer = false }
        };
        if (player > 0) hand.Add(new Hand { seat = Seat.Of(player), eye = eye });
        return hand;
    }

    /// <summary>Where somebody without a mouse points: the right stick moves it, a click of that stick presses.</summary>
    sealed class Hand : Behaviour
    {
        public Seat seat;
        public Camera eye;

        protected override void OnEnable() => seat.Deal(this, gamepad: 1);
        protected override void OnDisable() => seat.PointsAt = null;

        protected override void OnFrame()
        {
            var at = seat.PointsAt ?? eye.Area.Center + new Vector2(0, -190);
            at += new Vector2(Input.Axis(1, GamepadAxis.RightX), Input.Axis(1, GamepadAxis.RightY)) * (600 * Time.RealFrameTime);
            seat.PointsAt = Vector2.Clamp(at, eye.Area.Min, eye.Area.Max);
            seat.Presses = Input.IsHeld(1, GamepadButton.RightStick);
            Transform.Position = new(seat.PointsAt.Value, 0);
        }
    }
}
