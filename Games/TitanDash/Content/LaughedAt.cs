namespace Quandrel.TitanDash.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>
/// While its screen is there, whoever has lost sits before what has thrown him over and sees stars, and a titan whom he had reached laughs at him.
/// Both are likenesses: the runner himself goes on lying where he fell, or he could not run on from there.
/// </summary>
internal sealed class LaughedAt : Component
{
    private const float HeroSize = 1.75f, TitanSize = 2.1f;

    /// <summary>From the middle of the road, where he fell: before the thorns, and beside each other.</summary>
    private const float Before = 2.3f, HeroAside = -.95f, TitanAside = 1.3f, TitanBehind = .05f, Alone = -.3f;

    /// <summary>So near to him somebody has reached the titan.</summary>
    private const float Reached = 9;

    /// <summary>To the left, where the road is wider in the picture.</summary>
    private const float Aside = -.4f;

    /// <summary>Who has come along to look, from the middle between the two.</summary>
    private static readonly Vector3[] Onlookers = [new(-1.75f, 0, -2.8f), new(-.75f, 0, -3.1f), new(.25f, 0, -3)];

    private readonly List<Visible> hidden = [];
    private SceneObject? stage;

    /// <summary>Whom the screen is about.</summary>
    public IEnumerable<SceneObject> Both { get; private set; } = [];

    protected override void OnEnabled()
    {
        if (Scenes.Find<TitanDashCharacterVisuals>() is not { } runner || Scenes.Find<TitanDashLevelVisuals>() is not { } level) return;
        Hide(runner.Object);
        var ahead = Vector3.Normalize(Stage.Current.Camera.Forward with { Y = 0 });
        float heading = MathF.Atan2(ahead.X, ahead.Z) * 180 / MathF.PI;
        bool isWithTitan = Vector3.Distance(runner.Transform.Position, level.BossAnimator.Transform.Position) < Reached;
        var hero = TitanFighters.Stunned(runner.Color);
        Place(hero, HeroSize, isWithTitan ? HeroAside : Alone, 0);
        stage = new SceneObject("Laughed At", runner.Transform.Position with { X = Aside } - ahead * Before, new(0, heading, 0)) { hero };
        for (int i = 0; i < Onlookers.Length; i++) stage.Add(TitanRoad.Fan(Onlookers[i], 180 - Onlookers[i].X * 12, i));
        level.Object.Add(stage);
        Both = [hero];
        if (!isWithTitan) return;
        Hide(level.BossAnimator.Object);
        var titan = TitanFighters.Laughing(Scenes.Find<Dreaming>()!.Dream.Titan);
        Place(titan, TitanSize, TitanAside, TitanBehind);
        stage.Add(titan);
        Both = [hero, titan];
    }

    protected override void OnDisabled()
    {
        if (stage != null) stage.Destroy();
        foreach (var part in hidden)
            if (part != null) part.Enabled = true;
        hidden.Clear();
    }

    private static void Place(SceneObject figure, float size, float aside, float behind)
    {
        var place = figure.Transform;
        (place.LocalPosition, place.LocalAngles, place.LocalScale) = (new(aside, 0, behind), new(0, 180, 0), new(size));
    }

    private void Hide(SceneObject figure)
    {
        foreach (var part in figure.GetAllInChildren<Visible>())
        {
            if (!part.Enabled) continue;
            part.Enabled = false;
            hidden.Add(part);
        }
    }
}
