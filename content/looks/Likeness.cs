/*
 * Keeps the looks of known characters as two lists: what they wear, and how much they have of each
 * named shape or dye. Dress gives Wears to ChangingBody.Give, then sets Has on the ChangingBody of
 * what comes back, so the clothes are handed over before the shapes. Both lists go by text: "Long
 * Hair" and "Hair Red" must be spelled as in Hair, "Belly" as in Physique.
 */
namespace HollowHunt;

/// <summary>Somebody who is known by sight: build, face, hair and clothes of his own.</summary>
public sealed record Likeness(string[] Wears, params (string Shape, float Much)[] Has)
{
    /// <summary>
    /// Amounts here go from 20 to 100. Beards have the same dyes as heads of hair, so "Hair Grey"
    /// also suits somebody who lists only a "Full Beard".
    /// </summary>
    public static readonly Likeness
        Mara = new(["Long Hair", "Pullover", "Jeans", "Work Boots", "Leather Gloves"],
            ("Curves", 80), ("Cheeks", 70), ("Skin Pale", 55), ("Hair Red", 75), ("Top Moss", 60), ("Trousers Earth", 60)),
        Anton = new(["Leather Jacket", "Jeans", "Work Boots", "Flat Cap", "Full Beard"],
            ("Belly", 50), ("Nose", 100), ("Brow", 80), ("Hair Grey", 75), ("Skin Tan", 25), ("Trousers Coal", 100), ("Top Night", 60)),
        Irma = new(["Short Hair", "Headscarf", "Field Jacket", "Jeans", "Work Boots"],
            ("Curves", 100), ("Belly", 25), ("Jaw", 40), ("Skin Dark", 60), ("Hair Grey", 100), ("Top Night", 100), ("Trousers Earth", 60)),
        Milo = new(["Short Hair", "Moustache", "Field Jacket", "Jeans", "Work Boots"],
            ("Muscles", 60), ("Jaw", 100), ("Skin Tan", 45), ("Hair Fair", 80), ("Top Ash", 70), ("Trousers Sand", 50)),
        Tilda = new(["Tied Back", "Field Jacket", "Jeans", "Work Boots", "Leather Gloves"],
            ("Curves", 60), ("Nose", 60), ("Cheeks", 100), ("Skin Tan", 20), ("Hair Fair", 100), ("Top Rust", 90), ("Trousers Coal", 70));

    /// <summary>Two whom nobody has invited.</summary>
    public static readonly Likeness[] Squatters =
    [
        new(["Short Hair", "Full Beard", "Pullover", "Leather Trousers", "Work Boots"],
            ("Belly", 100), ("Jaw", 60), ("Brow", 100), ("Skin Pale", 40), ("Hair Brown", 80), ("Top Rust", 100)),
        new(["Long Hair", "Leather Jacket", "Jeans", "Work Boots", "Leather Gloves", "Breastplate"],
            ("Muscles", 40), ("Nose", 90), ("Skin Tan", 70), ("Hair Red", 40), ("Trousers Olive", 100))
    ];

    /// <summary>Gives a character this body.</summary>
    public void Dress(SceneObject character) => ChangingBody.Give(character, Wears).SceneObject.Get<ChangingBody>().has = Has;
}
