/*
 * Holds the invented advertisers and draws their emblems from plain rounded rectangles. Each entry
 * carries a method instead of a finished emblem, so every sign gets objects of its own, which it
 * may move and scale. The drawing methods hand their pieces to Emblem, which sets them around the
 * middle of a square of 200.
 */
namespace HollowHunt;

/// <summary>Somebody of this world who has something to sell.</summary>
public sealed record Advertiser(string Name, string Promise, Func<SceneObject> Emblem);

/// <summary>All who advertise. Their emblems are drawn on <see cref="Look.Board"/>, 200 high and wide.</summary>
static class Advertisers
{
    public static readonly Advertiser[] All =
    [
        new("Wick & Daughter", "Candles that last until morning. Usually.", Candle),
        new("Hush Earplugs", "It can still hear you. But you will sleep.", Plugs),
        new("Bolt & Sons, Locksmiths", "We come at night. We have to.", Key),
        new("The Evening School", "Whispering for beginners. Bring no light.", Moon),
        new("Second Door Estates", "Every room has one. Ours have three.", Door),
    ];

    /// <summary>
    /// The parts overlap a little so that no gap shows: the candle ends at 18, the wick goes from
    /// 16 to 32, and the flame begins at 29.
    /// </summary>
    static SceneObject Candle() => Emblem(
        Piece(0, 52, 20, 30, new() { Color = Look.Ember.WithAlpha(.55f), Radius = 10, Softness = 44 }),
        Piece(0, -38, 46, 112, new() { Color = Look.Bone, Radius = 7 }), Piece(13, -4, 12, 44, new() { Color = Look.Bone, Radius = 6 }),
        Piece(0, 24, 3, 16, new() { Color = Look.Soot }), Piece(0, 50, 20, 42, new() { Color = new(1, .72f, .35f), Radius = 10 }),
        Piece(0, 42, 10, 20, new() { Color = new(1, .93f, .75f), Radius = 5 }));

    static SceneObject Plugs() => Emblem(
        Piece(-34, 8, 38, 104, new() { Color = Look.Ember, Radius = 19 }, 24), Piece(34, -8, 38, 104, new() { Color = Look.Bone, Radius = 19 }, 24));

    /// <summary>
    /// A radius of half the width makes a circle. The ring ends at -12 and the shaft starts at -16,
    /// within the ring's line of 12.
    /// </summary>
    static SceneObject Key() => Emblem(
        Piece(-50, 0, 76, 76, new() { Color = Look.Bone, Radius = 38, Line = 12 }), Piece(36, 0, 104, 12, new() { Color = Look.Bone, Radius = 3 }),
        Piece(78, -17, 12, 30, new() { Color = Look.Bone, Radius = 3 }), Piece(54, -13, 12, 22, new() { Color = Look.Ember, Radius = 3 }));

    /// <summary>
    /// The crescent is a disc with a smaller one over it in the colour of the board, so order and
    /// full opacity matter, and it needs that ground. Both eyes lie on the covering disc.
    /// </summary>
    static SceneObject Moon() => Emblem(
        Piece(0, 0, 130, 130, new() { Color = Look.Bone, Radius = 65 }), Piece(32, 14, 116, 116, new() { Color = Look.Board.WithAlpha(1), Radius = 58 }),
        Piece(44, 26, 9, 9, new() { Color = Look.Ember, Radius = 5 }), Piece(68, 26, 9, 9, new() { Color = Look.Ember, Radius = 5 }));

    static SceneObject Door() => Emblem(
        Piece(0, 0, 92, 156, new() { Color = Look.Bone, Radius = 3, Line = 5 }), Piece(28, 0, 30, 146, new() { Color = Look.Ember, FadesTo = Direction.Left }),
        Piece(10, -4, 11, 11, new() { Color = Look.Bone, Radius = 6 }));

    static SceneObject Emblem(params SceneObject[] pieces) => new("Emblem") { Pane.At(Align.Center, 200, 200), pieces };

    /// <summary>
    /// Changes the image it is given, so each piece needs a new one. The pointer goes through to
    /// whatever lies below.
    /// </summary>
    static SceneObject Piece(float x, float y, float width, float height, Image image, float turn = 0)
    {
        image.TakesPointer = false;
        SceneObject piece = new("Piece") { Pane.At(Align.Center, x, y, width, height), image };
        piece.Transform.LocalAngles = new(0, 0, turn);
        return piece;
    }
}
