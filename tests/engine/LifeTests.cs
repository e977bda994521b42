namespace HollowHunt.Tests;

/// <summary>Whatever anybody does to whom, and in the middle of what: who is there acts, and who is gone or switched off doesn't.</summary>
public class LifeTests : SceneTest
{
    static readonly List<Meddler> all = [];
    static Random lot;
    static int deeds;

    static readonly Action<SceneObject, SceneObject>[] meddling =
    [
        (one, _) => one.Clone(),
        (one, other) => one.Clone(other.Transform),
        (one, _) => Scenes.Keep(one),
        (one, _) => one.Transform.SetParent(null),
        (one, other) => one.Transform.SetParent(other.Transform.IsBelow(one.Transform) ? null : other.Transform),
        (one, _) => one.Destroy(),
        (one, _) => one.DestroyNow(),
        (one, _) => one.Get<Meddler>().DestroyNow(),
        (one, _) => one.Add(new Meddler()),
        (one, _) => one.Active = !one.Active,
        (one, _) => (one.Active, one.Active) = (!one.Active, one.Active),
        (one, _) => one.GetAll<Meddler>().ForEach(part => part.Enabled = !part.Enabled),
        (one, _) => one.GetAll<Meddler>().ForEach(part => part.StartRoutine(Goes(part))),
    ];

    static IEnumerator<Wait> Goes(Meddler one)
    {
        while (true)
        {
            yield return Wait.Frame;
            Assert.True(one != null);
        }
    }

    sealed class Meddler : Behaviour
    {
        bool isOn, isOver;

        public bool IsAsItShouldBe
        {
            get
            {
                bool lives = this != null && SceneObject.Scene is { IsEnding: false };
                for (var at = Transform; at != null; at = at.Parent) lives &= at.SceneObject.Active;
                return isOn == (lives && Enabled) && (isOver || this != null);
            }
        }

        protected override void OnCreate()
        {
            all.Add(this);
            Meddle();
        }

        protected override void OnEnable()
        {
            Assert.False(isOn || isOver);
            isOn = true;
            Meddle();
        }

        protected override void OnFrame()
        {
            Assert.True(isOn);
            Meddle();
        }

        protected override void OnDisable()
        {
            Assert.True(isOn);
            isOn = false;
            Meddle();
        }

        protected override void OnDestroy()
        {
            Assert.False(isOn || isOver);
            isOver = true;
            Meddle();
        }

        void Meddle()
        {
            if (deeds == 0 || lot.Next(3) > 0) return;

            deeds--;
            var whom = lot.Next(2) == 0 ? SceneObject : all[lot.Next(all.Count)].SceneObject;
            meddling[lot.Next(meddling.Length)](whom, all[lot.Next(all.Count)].SceneObject);
        }
    }

    static SceneObject Tree(int height)
    {
        SceneObject one = new() { Active = lot.Next(6) > 0, Parts = [new Meddler(), new Meddler()] };
        for (int i = lot.Next(height); i > 0; i--) one.Add(Tree(height - 1));
        return one;
    }

    [Fact]
    public void Nobody_is_left_half_alive_whoever_meddles_while_others_come_and_go()
    {
        Scenes.BuildList.Add(new("Crowd", () => [Tree(4), Tree(4), Tree(4)]));
        for (int seed = 0; seed < 1000; seed++)
        {
            lot = new(seed);
            for (int frame = 0; frame < 12; frame++)
            {
                deeds = 1 + seed % 9;
                if (frame % 4 == 0) Scenes.Load("Crowd");
                RunFrame();
                Assert.True(all.TrueForAll(one => one.IsAsItShouldBe), $"lot {seed}, frame {frame}");
            }
            deeds = 0;
            foreach (var one in all) one.SceneObject.DestroyNow();
            all.Clear();
        }
    }
}
