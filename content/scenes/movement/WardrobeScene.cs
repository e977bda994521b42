/*
 * Shows seven people side by side, each described by a row of garments, a build and dyes. For each
 * one Build first adds the parts of the bare body that stay visible, then the cloth and steel of
 * each garment. The local Dress gives every such group of meshes a renderer on the same skeleton,
 * with the same build and dyes, so that clothes fit the body beneath them.
 */
namespace HollowHunt;

/// <summary>All that the survivor can wear, each on somebody of another build.</summary>
public static class WardrobeScene
{
    public static readonly SceneRecipe Recipe = new("Wardrobe", Build);

    static IEnumerable<SceneObject> Build()
    {
        foreach (var part in Stage.Day()) yield return part;
        (Garment[] Worn, string Shape, string[] Dyes)[] people =
        [
            ([], "", []), ([Attire.Tops[0], Attire.Trousers[0], Attire.Shoes[0], Hair.Heads[0]], "", ["Skin Pale", "Hair Red"]),
            ([Attire.Tops[1], Attire.Trousers[0], Attire.Shoes[0], Attire.Gloves[0], Hair.Heads[1], Hair.Beards[0]], "Muscles", []),
            ([Attire.Tops[2], Attire.Trousers[0], Attire.Shoes[0], Hair.Heads[2], Hair.Beards[1]], "Belly", ["Skin Dark", "Top Rust", "Trousers Sand"]),
            ([Attire.Tops[0], Attire.Trousers[1], Attire.Shoes[0], .. Attire.Armour], "", ["Top Night"]),
            ([Attire.Tops[2], Attire.Trousers[1], Attire.Shoes[0], .. Attire.Armour[1..], Hair.Heads[3]], "Muscles", ["Skin Tan", "Hair Fair"]),
            ([Attire.Tops[0], Attire.Trousers[0], Attire.Shoes[0], Attire.Hats[0], Hair.Heads[0], .. Attire.Armour[1..]], "Belly", ["Top Moss"]),
        ];
        for (int i = 0; i < people.Length; i++)
        {
            var (worn, shape, dyes) = people[i];
            SceneObject skin = new("Skin");
            // A part of the body is left out when a worn garment covers it and has a shape of its
            // own, or skin could show through the cloth. The head stays whatever is worn.
            foreach (string part in BareBody.Parts)
                if (part == "Head" || !worn.Any(garment => garment.Part == part && garment.Shape != null)) Dress(BareBody.Of(part), Skin.Material);
            foreach (var garment in worn)
            {
                // Cloth and steel differ in material, so they go to separate renderers.
                Dress(garment.Cloth, Skin.Material);
                Dress(garment.Steels, Garment.Steel);
            }
            yield return new("Somebody")
            {
                Position = new(-2.7f + i * .9f, 0, 3.6f), Angles = new(0, 200, 0), Parts = [Moves(i == 3 ? Gaits.Walk : Clips.IdleWary), skin]
            };

            // Uses the skin, shape and dyes of the person at hand, so it has to stay inside the
            // loop.
            void Dress(Mesh[] meshes, Material material)
            {
                // A garment without steel, for one, adds no empty object.
                if (meshes.Length == 0) return;

                SkinnedMeshRenderer renderer = new() { Meshes = meshes, Skeleton = Survivor.Creature.Skeleton, Material = material };
                // Dyes are switched on like builds, as shapes at full weight. The fourth person
                // gets Belly, Skin Dark, Top Rust and Trousers Sand on each renderer.
                foreach (string change in (string[])[shape, .. dyes]) renderer.SetShape(renderer.FindShape(change), 100);
                skin.Add(new SceneObject("Part") { renderer });
            }
        }
        yield return Stage.Eyes(new(0, 1.3f, 0), new(5, 0, 0), 52);
    }

    static Animator Moves(Clip clip) =>
        new() { Skeleton = Survivor.Creature.Skeleton, Machine = new() { Layers = [new("Base") { States = [new("Only", clip)] }] } };
}
