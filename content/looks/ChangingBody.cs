using static Qorvel.characterCustomizationManager;

namespace HollowHunt;

/// <summary>The survivor's body in parts, with all that it can wear. A game without a window leaves them bare.</summary>
public class ChangingBody : Behaviour
{
    public static readonly (string Category, Garment[] Choice)[] Choices =
    [
        ("Hair", Hair.Heads), ("Beard", Hair.Beards), ("Top", Attire.Tops), ("Trousers", Attire.Trousers), ("Shoes", Attire.Shoes),
        ("Gloves", Attire.Gloves), ("Hat", Attire.Hats),
    ];

    /// <summary>Hair that no hat goes over.</summary>
    const string Upright = "Upright Hair";

    static readonly string[] usual = ["Short Hair", "Field Jacket", "Jeans", "Work Boots"];

    /// <summary>From the beginning.</summary>
    public string[] wears = usual;
    /// <summary>What his body, his face and the colours of all that have more than the usual, from 0 to 100.</summary>
    public (string Shape, float Much)[] has = [];

    public static characterCustomizationManager Give(SceneObject character, params string[] wears)
    {
        characterCustomizationManager looks = new() { objectsOnHeadList = ["Hair", Upright, "Beard", "Hat"] };
        ChangingBody body = new() { wears = wears.Length > 0 ? wears : usual };
        if (Drawing.Painter != null) body.Fetch();
        SceneObject model = new("Skin") { Layer = character.Layer, Parts = [looks, body] };
        looks.setCharacterTransform(character.Transform);
        foreach (string part in BareBody.Parts)
            looks.mainCharacterBaseInfo.characterObjectInfoList.Add(Element(part, part,
                Seen(part, BareBody.Shapes, new Tailored { Part = part }, Skin.Material)));
        foreach (var (category, choice) in Choices)
            foreach (var kind in choice.GroupBy(garment => garment.IsUpright ? Upright : category))
                looks.characterAccessoriesTypeInfoList.Add(new()
                {
                    Name = kind.Key, categoryName = kind.Key,
                    characterObjectInfoList = [.. kind.Select(garment => Worn(garment, covers: garment.Part != "Head"))]
                });
        foreach (var hat in looks.characterAccessoriesTypeInfoList.Find(kind => kind.Name == "Hat").characterObjectInfoList) Hides(hat, Upright);
        looks.characterObjectTypeInfoList.AddRange(Attire.Armour.Select(plates =>
        {
            var piece = Worn(plates, covers: false);
            piece.ignoreDisableSameTypeName = true;
            if (plates.Part == "Head") Hides(piece, "Hair", Upright, "Hat");
            return new characterObjectTypeInfo { Name = plates.Part, categoryName = plates.Part, characterObjectInfoList = [piece] };
        }));
        character.Get<Skin>().Model = model;
        character.Add(model);
        return looks;

        static void Hides(characterObjectInfo worn, params string[] kinds)
        {
            worn.disableAccesoriesSameTypeName = worn.useCustomAccessoryTypeListToDisable = true;
            worn.customAccessoryTypeListToDisable = [.. kinds];
        }

        characterObjectInfo Worn(Garment garment, bool covers)
        {
            SceneObject whole = new(garment.Name) { Layer = character.Layer };
            if (garment.Shape != null) whole.Add(Seen("Cloth", garment.Shapes, new Tailored { Garment = garment }, Skin.Material));
            if (garment.Plates != null) whole.Add(Seen("Plates", garment.Shapes, new Tailored { Garment = garment, IsSteel = true }, Garment.Steel));
            whole.Active = false;
            var element = Element(garment.Name, garment.Part, whole);
            if (covers) (element.useExtraTypeNameList, element.extraTypeNameList) = (true, [garment.Part]);
            return element;
        }

        characterObjectInfo Element(string name, string part, SceneObject seen)
        {
            model.Add(seen);
            return new() { Name = name, typeName = part, elementObject = seen };
        }

        SceneObject Seen(string name, IEnumerable<string> shapes, Tailored tailor, Material material)
        {
            SkinnedMeshRenderer skin = new() { Skeleton = Survivor.Creature.Skeleton, Material = material };
            looks.characterBlendShapeTypeInfoList.Add(new()
            {
                Name = name, mainSkinnedMeshRenderer = skin,
                characterBlendShapeInfoList = [.. shapes.Select((shape, i) => new characterBlendShapeInfo { Name = shape, blendShapeIndex = i })]
            });
            return new(name) { Layer = character.Layer, Parts = [skin, tailor] };
        }
    }

    protected override void OnCreate()
    {
        // has them find their bones now: somebody who dresses after a fall has them lying beside the body
        foreach (var skin in GetAllBelow<SkinnedMeshRenderer>(inactiveToo: true)) skin.GetBone(Bone.Hips);
        var looks = Get<characterCustomizationManager>();
        foreach (string name in wears) looks.setObjectState(true, name, false, "", false);
        foreach (var (shape, much) in has) looks.setBlendShapeValue(shape, much, false, -1);
        if (Drawing.Painter != null) Background.Prepare(Prepare);
    }

    /// <summary>Reads what he wears first on other cores, while others still build the place that he comes to.</summary>
    public void Fetch()
    {
        Background.Prepare(() => Array.ForEach(BareBody.Parts, part => BareBody.Of(part)), soon: true);
        foreach (var garment in Choices.SelectMany(c => c.Choice).Where(garment => wears.Contains(garment.Name)))
            Background.Prepare(() => _ = (garment.Cloth, garment.Steels), soon: true);
    }

    /// <summary>Cuts what hasn't been worn yet, so that nobody waits for it before the mirror.</summary>
    static void Prepare()
    {
        foreach (var garment in Choices.SelectMany(c => c.Choice).Concat(Attire.Armour)) _ = (garment.Cloth, garment.Steels);
    }
}

/// <summary>Gives a renderer its meshes when it is first seen.</summary>
public class Tailored : Behaviour
{
    public string Part;
    public Garment Garment;
    public bool IsSteel;

    public bool IsOnHead => (Garment?.Part ?? Part) == "Head";

    protected override void OnCreate()
    {
        if (Drawing.Painter != null) Get<SkinnedMeshRenderer>().Meshes = Garment == null ? BareBody.Of(Part) : IsSteel ? Garment.Steels : Garment.Cloth;
    }
}
