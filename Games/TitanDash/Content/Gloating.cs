namespace Quandrel.TitanDash.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>
/// Where the titan comes down he sits in a crater, and stars circle over him; the little ones have carried his conqueror there on their shoulders.
/// All are likenesses: the runner himself waits on the ring, where nothing that counts the titan's way can meet him, and the titan's body lies as it
/// fell, which is nothing to look at.
/// </summary>
internal sealed class Gloating : Component
{
    private const float Slow = 5, HeroSize = 1.75f, TitanSize = 1.85f;

    /// <summary>Over the hoods of those who carry him.</summary>
    private const float Shoulders = .93f;

    private const float PopSeconds = .35f;

    /// <summary>From the titan, as we see him: x to the right, z away from us.</summary>
    private static readonly Vector3 HeroAt = new(-2.65f, 0, .25f);

    private static readonly Vector3[]
        Carriers = [new(-.62f, 0, -.18f), new(0, 0, -.32f), new(.62f, 0, -.18f), new(-.31f, 0, .34f), new(.31f, 0, .34f)],
        Onlookers = [new(-3, 0, -2.9f), new(-1.9f, 0, -3.3f), new(-.7f, 0, -3.4f), new(.5f, 0, -3)];

    /// <summary>The bright road leads on to us: its colours don't tell how far it moves along.</summary>
    private static readonly Vector3 Ahead = new(0, -.04f, -9), AheadSize = new(1, 1, 9);

    private readonly List<Visible> own = [];
    private SceneObject? stage, hero, titan;
    private float lastZ;

    public required TitanDashLevelVisuals Level { get; init; }

    /// <summary>What the titan wears.</summary>
    public required Outfit Outfit { get; init; }

    /// <summary>The winner with those who carry him, and the beaten one, as soon as they are side by side.</summary>
    public IEnumerable<SceneObject> Both => hero != null && titan != null ? [hero, titan] : [];

    private bool IsShown => Level.KickFlyFollowCamera.IsLive || Array.Exists(Level._scoreRoadWalls, static wall => wall._camera.IsLive);

    protected override void OnLateUpdate()
    {
        bool isShown = IsShown;
        if (stage == null)
        {
            if (!isShown || !Level.AnyDistancePieceReached || !IsSlow()) return;
            Enter();
        }

        if (stage!.ActiveSelf != isShown) Show(isShown);
        stage.Transform.Position = Level.BossAnimator.MainRigidBody.Transform.Position with { Y = 0 };
        foreach (var wall in Level._scoreRoadWalls) Aim(wall._camera);
        Aim(Level.KickFlyFollowCamera);
    }

    protected override void OnDisabled() => ShowOwn(true);

    /// <summary>The titan's body still bounces; who sits and stands there doesn't.</summary>
    private void Aim(VirtualCamera camera) => camera.Follow = camera.LookAt = stage!.Transform;

    private bool IsSlow()
    {
        float z = Level.BossAnimator.MainRigidBody.Transform.Position.Z, way = MathF.Abs(z - lastZ);
        lastZ = z;
        return way < Slow * Clock.Delta;
    }

    private void Enter()
    {
        var runner = Scenes.Find<TitanDashCharacterVisuals>()!;
        own.AddRange(runner.Object.GetAllInChildren<Visible>());
        own.AddRange(Level.BossAnimator.Object.GetAllInChildren<Visible>());
        own.RemoveAll(static part => !part.Enabled);
        hero = new SceneObject("Carried", HeroAt) { Place(TitanFighters.Likeness(runner.Color), new(0, Shoulders, 0), HeroSize) };
        titan = Place(TitanFighters.Dizzy(Outfit), default, TitanSize);
        for (int i = 0; i < Carriers.Length; i++) hero.Add(TitanRoad.Fan(Carriers[i], 180, i));
        var crowd = new SceneObject("Crowd");
        for (int i = 0; i < Onlookers.Length; i++) crowd.Add(TitanRoad.Fan(Onlookers[i], 180 - Onlookers[i].X * 8, i + 1));
        var road = new SceneObject("Road", Ahead, angles: new(0, 180, 0)) { AftermathMeshes.BrightStep.Drawn() };
        road.Transform.LocalScale = AheadSize;
        stage = new SceneObject("Landing", Vector3.Zero, angles: new(0, 180, 0))
        {
            hero, titan, crowd, road, new SceneObject("Crater") { AftermathMeshes.Crater.Drawn() },
        };
        Object.Add(stage);
        foreach (var group in (SceneObject[])[hero, titan, crowd])
        {
            var size = group.Transform.LocalScale;
            group.Transform.LocalScale = size / 2;
            group.Transform.TweenScale(size, PopSeconds).Ease(Ease.OutBack);
        }

        foreach (var fan in Scenes.FindAll<CheersAlong>()) fan.Object.SetActive(false);      // they have run up to him
        Show(true);
    }

    private static SceneObject Place(SceneObject figure, Vector3 place, float size)
    {
        (figure.Transform.LocalPosition, figure.Transform.LocalAngles, figure.Transform.LocalScale) = (place, new(0, 180, 0), new(size));
        return figure;
    }

    /// <summary>There is only one of each.</summary>
    private void Show(bool isShown)
    {
        stage!.SetActive(isShown);
        ShowOwn(!isShown);
    }

    private void ShowOwn(bool isShown)
    {
        foreach (var part in own)
            if (part != null) part.Enabled = isShown;
    }
}
