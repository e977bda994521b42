using System.Collections;
using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;
using Qorvel.Localization;

namespace HollowHunt.Tests;

public partial class TranslationTests : SceneTest
{
    static void Open(SceneRecipe scene)
    {
        Scenes.BuildList.Clear();
        Scenes.BuildList.Add(EveryScene.Complete(scene));
        Scenes.Load(0);
        Run(.3f);
    }

    /// <summary>Where people find their way, try things out, hunt and drive.</summary>
    static readonly SceneRecipe[] played =
    [
        MenuScene.Recipe, HuntScene.Of(Waterworks.Map), LoadingScreen.Recipe, Yard.Recipe, TestTrack.Recipe, House.Recipe, VillageByDay.Recipe,
        MillByDay.Recipe
    ];

    /// <summary>Members of components, and of what these list, that players read sooner or later.</summary>
    [GeneratedRegex(@"^(deviceStringAction\.(deviceName|\w*Action)|inventoryInfo\.(Name|objectInfo)|(multiAxes\.axes|Axes\.)Name
            |objectiveEventSystem\.(generalObjective\w+|objective(FullDescription|Localtion|Rewards))|objectiveInfo\.objectiveDescription)$
        |(Message|[a-z]Text|\.text)$", RegexOptions.IgnorePatternWhitespace)]
    private static partial Regex ReadByPlayers { get; }

    /// <summary>What players read in a scene, whether it can be seen yet or not.</summary>
    static IEnumerable<string> TextsOf(SceneRecipe scene)
    {
        Open(scene);
        Scenes.Find<playerInputManager>()?.openInputMenu();
        HashSet<object> seen = [];
        return
        [
            .. Scenes.FindAll<Label>(inactiveToo: true).Where(l => !l.IsPlain).Select(l => l.Text),
            .. Scenes.FindAll<WorldText>(inactiveToo: true).Select(w => w.Text), .. Scenes.FindAll<DropDown>(inactiveToo: true).SelectMany(d => d.Options),
            .. Scenes.FindAll<Behaviour>(inactiveToo: true).SelectMany(part => MembersOf(part, seen)),
        ];
    }

    static IEnumerable<string> MembersOf(object part, HashSet<object> seen)
    {
        if (!seen.Add(part)) yield break;

        foreach (var field in part.GetType().GetFields())
        {
            object value = field.IsStatic || field.FieldType.IsPrimitive ? null : field.GetValue(part);
            if (value is string text && ReadByPlayers.IsMatch($"{part.GetType().Name}.{field.Name}")) yield return text;
            // records that belong to it, alone or in a row
            foreach (object one in value is IList row ? row : new[] { value })
                if (one is not (null or Component or SceneObject or Delegate or EventList) && one.GetType() is { IsClass: true, Namespace: nameof(Qorvel) })
                    foreach (string below in MembersOf(one, seen)) yield return below;
        }
    }

    [GeneratedRegex("""
        \b(?:Words|Title|Heading|Text|Button|LinkTo|Row|KeyHint|Prompt|Says|NameSign|Guide|Departures) \( \s* (?:[\d.f]+,\s*)? (?:"(?<text>[^"]*)"(?:,\s*)?)+
        | (?:\w*Text|\btext|\w+Message) \s =>? \s "(?<text>[^"]*)"
        """, RegexOptions.IgnorePatternWhitespace)]
    private static partial Regex Calls { get; }

    static string Content([CallerFilePath] string here = "") => Path.Combine(here, "../../../content");

    /// <summary>Without small scenes and steps to try pieces with, which are for those who make them.</summary>
    static IEnumerable<string> Sources() => Directory.GetFiles(Content(), "*.cs", SearchOption.AllDirectories)
        .Where(file => !Regex.IsMatch(file, @"[/\\](obj|scenes|hands)[/\\]")).Select(File.ReadAllText);

    /// <summary>What the sources hand to pieces of the interface and to devices, because some of it comes only now and then.</summary>
    static IEnumerable<string> Written() =>
        from source in Sources()
        from Match call in Calls.Matches(source)
        from Capture text in call.Groups["text"].Captures
        select text.Value;

    /// <summary>What is found by itself, wherever it can be had.</summary>
    static IEnumerable<string> Found() =>
    [
        .. Exhibit.All.SelectMany(e => new[] { e.Name, e.Hint ?? "", e.HintOnGamepad ?? "" }),
        .. Controls.Pages(Capability.WithEveryKey).SelectMany(page => page.Actions.Select(a => a.Name).Prepend(page.Name)),
        .. HouseRoom.All.Select(room => room.Name), .. Things.All.SelectMany(t => new[] { t.Name, t.Description ?? "" }),
    ];

    static Dictionary<string, string> TableOf(string language)
    {
        localizationFileLoader table = new();
        table.loadFile("texts", true);
        return table.GetDictionaryValues(language);
    }

    /// <summary>Of what only one speaker says.</summary>
    static Dictionary<string, string> OwnTable(string speaker, int column)
    {
        localizationFileLoader table = new();
        table.loadFile(speaker, true);
        return table.GetDictionaryValues(column);
    }

    /// <summary>Add what it lists to content/texts/texts.csv, or to the file beside the class that says it.</summary>
    [Fact]
    public void Every_text_that_players_read_can_be_translated()
    {
        string[] texts =
        [
            .. Written(), .. Found(), .. played.SelectMany(TextsOf), .. LoadingScreen.Advice,
            .. Catalogue.Monsters.SelectMany(m => new[] { m.monsterName, m.description, m.rareType.ToString().ToUpperInvariant() }),
            .. Catalogue.Maps.SelectMany(m => new[] { m.mapName, m.description }),
            .. Advertisers.All.SelectMany(a => new[] { a.Name, a.Promise }), "Advertisement", "Stay until the end for your reward.",
            "Best heard through headphones, with the lights off.",
            "May we keep a diary?", "We would note what happens, in a file on this computer.", "It stays here. Nobody else gets to read it.",
            "Keep a diary", "No diary",
            .. Enum.GetNames<KeyCode>().Where(key => key != "None" && !key.StartsWith("Joystick")).Concat(Enum.GetNames<inputManager.joystickButtons>())
                .Select(inputManager.Readable),
            .. KeyLine.OfHunt.Select(p => p.Words), "Left Stick", "Looking for a place where nobody counts you...", "Room #417", "12s",
            "KILLED BY <br><color=#E18853>The Choir", "KILLED BY ???",
        ];
        var table = TableOf("German");
        foreach (var side in OwnTable("Compass", 1)) table.TryAdd(side.Key, side.Value);
        var lacking = texts.Except(Languages.All.Select(l => l.OwnName)).Where(text => !IsKnown(text, table)).Distinct();
        Assert.True(!lacking.Any(), "These texts have no translations:\n" + string.Join('\n', lacking));
    }

    /// <summary>Two that do different things would stand under one another in what he is told.</summary>
    [Fact]
    public void No_two_keys_that_hold_together_read_alike_in_any_language()
    {
        var keys = Controls.Pages(Capability.WithEveryKey).SelectMany(page => page.Actions).ToArray();
        var alike = from language in Languages.All.Skip(1)
                    let table = TableOf(language.Name)
                    from same in keys.GroupBy(key => table.GetValueOrDefault(key.Name, key.Name), StringComparer.OrdinalIgnoreCase)
                    where same.Any(one => same.Any(other => other.Name != one.Name && other.During.Meets(one.During)))
                    select $"{language.Name}, \"{same.Key}\": {string.Join(", ", same.Select(key => key.Name).Distinct())}";
        Assert.True(!alike.Any(), "These need words of their own:\n" + string.Join('\n', alike));
    }

    /// <summary>On walls, signs, papers and screens. What it lists needs a row, unless it is a name.</summary>
    [Fact]
    public void Nobody_who_plays_in_French_reads_an_English_word_in_a_place()
    {
        Languages.Choose(Array.FindIndex(Languages.All, l => l.Name == "French"));
        List<string> lacking = [], unwritten = [];
        var tables = Languages.All.Select(l => TableOf(l.Name)).ToArray();
        foreach (var scene in (SceneRecipe[])[.. Gazetteer.Maps.Select(Gazetteer.Visit), VillageByDay.Recipe, MillByDay.Recipe, Yard.Recipe, House.Recipe])
        {
            Open(scene);
            var written = Scenes.FindAll<Writing>(inactiveToo: true).SelectMany(w => w.texts).ToHashSet();
            var seen = Scenes.FindAll<WorldText>(inactiveToo: true).Select(w => w.Text).Concat(Scenes.FindAll<Label>(inactiveToo: true)
                .Where(l => l.SceneObject.GetAbove<Canvas>() is { Space: CanvasSpace.World }).Select(l => l.Text));
            foreach (string text in written.Concat(seen).Where(text => !IsName(text) && !IsKnown(text, tables[0]))) lacking.Add($"{scene.Name}: {text}");
            foreach (string text in written)
                foreach (var table in tables)
                    if (table.TryGetValue(text, out string said) && (said.Split("<br>").Length != text.Split("<br>").Length
                        || Lettering.Lacking(said.Replace("<br>", "")) != "")) unwritten.Add(said);
        }
        Assert.True(lacking.Count == 0, "These have no translations:\n" + string.Join('\n', lacking.Distinct()));
        Assert.True(unwritten.Count == 0, "These have letters without strokes, or another number of lines:\n" + string.Join('\n', unwritten.Distinct()));
    }

    [Fact]
    public void Words_on_a_wall_are_written_anew_when_a_language_is_chosen_before_them()
    {
        Site site = new();
        site.Written(Stuffs.Dark, "HATS", .2f, 9).Written(Stuffs.Dark, "WOVEN<br>WHILE YOU SLEEP", .2f, 9, line: 1);
        foreach (var part in site.Finish()) Add(part);
        Add(Languages.Make());
        RunFrame();
        float Wide() => Scenes.Find<Writing>().Get<MeshRenderer>().Mesh.Bounds.Size.X;
        float english = Wide();
        Languages.Choose(2);
        Assert.True(Wide() > english * 1.1f);
        Languages.Choose(0);
        Assert.Equal(english, Wide());
    }

    [Theory]
    [InlineData("French", "Anton: Viens !", "Anton\u00a0: Viens\u00a0!")]
    [InlineData("French", "12:30", "12:30")]
    [InlineData("French", "+2$", "+2\u00a0$")]
    [InlineData("English", "Anton: Come! +2$", "Anton: Come! +2\u00a0$")]
    public void Stops_and_sums_stand_as_the_language_has_them(string language, string text, string shown)
    {
        Add(Languages.Make());
        RunFrame();
        Languages.Choose(Array.FindIndex(Languages.All, l => l.Name == language));
        Assert.Equal(shown, new Label { Text = text }.Shown);
    }

    static bool IsName(string text) => Playhouse.leads.Contains(text) || Regex.IsMatch(text, "^[IVX]+$");

    /// <summary>Nothing is left of a text when all that the table knows is taken out; single letters are names of keys.</summary>
    static bool IsKnown(string text, Dictionary<string, string> table)
    {
        // the game puts a name or a number there
        string filled = Regex.Replace(text, "-[A-Z]+-", "0");
        return !Regex.IsMatch(Regex.Replace(Translation.Of(filled, part => table.ContainsKey(part) ? "" : part), "<[^>]*>|kg", ""), @"\p{L}{2}");
    }

    [Fact]
    public void Every_line_of_the_table_speaks_all_languages()
    {
        var english = TableOf("English");
        foreach (var (language, _) in Languages.All)
        {
            var table = TableOf(language);
            foreach (string key in english.Keys.Where(k => k != ""))
                Assert.True(table.TryGetValue(key, out string text) && text.Trim() != "" && text.Count(char.IsDigit) == key.Count(char.IsDigit),
                    $"{language}: {key}");
        }
    }

    /// <summary>"Go on: " before a name, and "Press another one." behind the end of a sentence.</summary>
    [Fact]
    public void Every_line_of_the_table_is_found_among_others()
    {
        var table = TableOf("German");
        string Say(string text) => Translation.Of(text, part => table.GetValueOrDefault(part, part));
        // where a number comes
        static string Filled(string text) => Regex.Replace(text, @"(?<!\d)0(?!\d)", "5");
        var lost = table.Keys.Where(key =>
            key.Any(char.IsLetter) && !key.Contains('<') && !Say($"<b>7</b>. {Filled(key)} <b>7</b>").Contains(Filled(table[key]))).ToList();
        Assert.True(lost.Count == 0, string.Join('\n', lost));
        Assert.Equal("Spiritus eingesteckt<br>Lappen x 3<br>LB + Steuerkreuz links, LB + Steuerkreuz rechts",
            Say("Spirit Stored<br>Rag x 3<br>LB + D-pad Left, LB + D-pad Right"));
    }

    /// <summary>Where words mean one thing here and another there, all but one of these places say whose words theirs are.</summary>
    [Fact]
    public void The_same_words_have_one_translation_or_a_speaker()
    {
        var spoken = Sources().SelectMany(text => Regex.Matches(text, @"SpokenBy\(""(\w+)""\)")).Select(call => call.Groups[1].Value + ".csv").ToHashSet();
        var conflicts = Directory.GetFiles(Content(), "*.csv", SearchOption.AllDirectories)
            .Where(file => !Regex.IsMatch(file, @"[/\\](obj|bin)[/\\]"))
            .SelectMany(file => File.ReadLines(file).Where(line => line != "").Select(line => (Table: Path.GetFileName(file), Line: line)))
            .GroupBy(said => said.Line.Split("\",\"")[0])
            .Where(same => same.Where(said => !spoken.Contains(said.Table)).DistinctBy(said => said.Line).Count() > 1
                || same.DistinctBy(said => said.Table).Count() < same.Count())
            .Select(same => $"{same.Key}\": {string.Join(", ", same.Select(said => said.Table))}");
        Assert.True(!conflicts.Any(), string.Join('\n', conflicts));
    }

    [Fact]
    public void A_mission_begins_in_other_words_than_a_hunt()
    {
        Open(Yard.Recipe);
        Languages.Choose(1);
        Assert.Equal(["Beginnen", "Los"], Scenes.FindAll<Label>(inactiveToo: true).Where(l => l.Text == "Begin").Select(l => l.Shown).Distinct().Order());
    }

    [Fact]
    public void A_chosen_language_is_spoken_at_once_in_every_later_scene_and_after_a_restart()
    {
        static string Says(string text) => Scenes.FindAll<Label>(inactiveToo: true).First(l => l.Text == text).Shown;

        Open(MenuScene.Recipe);
        Assert.Equal("Press any key", Says("Press any key"));
        Languages.Choose(1);
        Assert.Equal("Drück irgendeine Taste", Says("Press any key"));

        Open(HuntScene.Of(Waterworks.Map));
        Assert.Equal("Jagd aufgeben", Says("Give up the hunt"));
        Scenes.Find<menuPause>().pause();
        Scenes.Find<menuPause>().openPauseMenuByName("Options");
        Assert.Equal("Deutsch", Scenes.Find<OptionsPanel>().language.Caption.Text);
        var label = Scenes.Find<SurvivalObjective>().timerText;
        label.Text = "12s";
        Assert.Equal("12 s", label.Shown);
        label.Text = "0.9 / 40 kg, 1.0.0";
        Assert.Equal("0,9 / 40 kg, 1.0.0", label.Shown);
        label.Text = "KILLED BY <br><color=#E18853>The Choir";
        Assert.Equal("GETÖTET HAT DICH <br><color=#E18853>Der Chor", label.Shown);

        StartAgain();
        Open(MenuScene.Recipe);
        Assert.Equal("OPTIONEN", Scenes.FindAll<Label>(inactiveToo: true).First(l => l is { Text: "Options", Capitals: true }).Shown);
    }

    [Fact]
    public void A_table_that_was_missing_is_read_when_it_is_there()
    {
        string folder = UserFolders.Data + "/";
        inventoryLocalizationManager texts = new() { fileName = "bag", filePathBuild = folder };
        Add(new("Languages") { new gameLanguageSelector(), texts });
        Assert.Equal("Rope", inventoryLocalizationManager.GetLocalizedValue("Rope"));

        Files.WriteText(folder + "bag.csv", "\"Key\",\"English\",\"German\"\r\n\"Rope\",Rope,\"Seil, 3 m\"\r\nRope,again,again\nNail,Nail,\nLamp,Lamp\n");
        gameLanguageSelector.Instance.setGameLanguage("German");
        Assert.Equal(("Seil, 3 m", "", "Lamp"), (inventoryLocalizationManager.GetLocalizedValue("Rope"), inventoryLocalizationManager.GetLocalizedValue("Nail"),
            inventoryLocalizationManager.GetLocalizedValue("Lamp")));
    }
}
