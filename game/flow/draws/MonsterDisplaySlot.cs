/// <summary>A card with a monster on it.</summary>
public class MonsterDisplaySlot : Behaviour
{
    public Image imgDemo;
    public Label txtName, txtDescription, txtRare;
    public AppearEffect buttonChange;
    public Color rareColor = new(.37f, .85f, 1), epicColor = new(.73f, .37f, 1), legendaryColor = new(1, .85f, .37f);

    MonsterId lastMonster;

    public MonsterData monster { get; private set; }

    /// <summary>While it rolls, all are shadows.</summary>
    public bool IsDrawn => monster != null && imgDemo.Color != Color.Black;

    /// <summary>Never the same twice in a row, if there are others.</summary>
    public MonsterData DisplayRandomMonster()
    {
        var all = DataManager.Instance.datas;
        var shown = Chance.Pick(all.FindAll(m => m.id != lastMonster)) ?? Chance.Pick(all);
        lastMonster = shown.id;
        Display(shown);
        return shown;
    }

    public void Display(MonsterData shown)
    {
        monster = shown;
        SceneObject.Active = monster != null;
        if (monster == null) return;

        if (imgDemo is not null) (imgDemo.Texture, imgDemo.KeepsAspect) = (monster.sprDemo, true);
        if (txtName is not null) txtName.Text = monster.monsterName;
        if (txtDescription is not null) txtDescription.Text = monster.description;
        if (txtRare is null) return;

        txtRare.Text = monster.rareType.ToString().ToUpperInvariant();
        txtRare.Color = monster.rareType switch { RareType.Legendary => legendaryColor, RareType.Epic => epicColor, _ => rareColor };
    }
}
