namespace HollowHunt;

/// <summary>What it does with somebody whom it doesn't harm yet: one thing after the other. Then it goes off.</summary>
/// <param name="From">Metres from him at which it begins.</param>
public sealed record Visit(float From, params Visit.Deed[] Deeds)
{
    public enum Gesture { None, Greets, Strikes }

    /// <summary>It goes to a place beside him, and stays there.</summary>
    /// <param name="Aside">Degrees by which it goes round him for that; a lot is drawn between both.</param>
    /// <param name="Off">Metres beyond those at which it bends over somebody.</param>
    /// <param name="Stays">Seconds, by lot as well; none where it only goes by.</param>
    /// <param name="Ends">What it does there at last.</param>
    /// <param name="Pace">The share of its chase at which it goes there.</param>
    public readonly record struct Deed(Vector2 Aside, float Off, Vector2 Stays, Gesture Ends = Gesture.None, float Pace = .5f);

    /// <summary>Looks at him from ahead, then from one side, and jerks at him.</summary>
    public static readonly Visit GoesRound = new(2.6f, new(default, .1f, new(.3f, .9f)), new(new(40, 75), 0, new(.3f, .9f), Gesture.Strikes));

    /// <summary>Comes right up to him, and stands there.</summary>
    public static readonly Visit Looms = new(2.6f, new Deed(default, 0, new(1.4f, 2.6f)));

    /// <summary>Stops before him as if there were a line, darts at him, and away.</summary>
    public static readonly Visit Feints = new(3.5f, new(default, 1.6f, new(.5f, 1.3f)), new(default, 0, default, Gesture.Strikes, 1));

    /// <summary>Goes by at his shoulder without stopping, and looks at him all the while.</summary>
    public static readonly Visit Passes = new(3, new(new(65, 85), .2f, default, Pace: .7f), new(new(65, 85), .8f, new(0, .4f), Pace: .7f));

    /// <summary>Goes half round him, and stands at his back.</summary>
    public static readonly Visit Circles = new(2.6f, new(new(55, 70), .2f, default, Pace: .6f), new(new(50, 70), .2f, new(.5f, 1.3f), Pace: .6f));

    /// <summary>Greets him as it does others from afar.</summary>
    public static readonly Visit Greets = new(3.2f, new Deed(default, .8f, new(.1f, .7f), Gesture.Greets));
}
