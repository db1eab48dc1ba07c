namespace Quandrel.Home.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Home.Grid;
using Quandrel.Runtime;

/// <summary>Where a new player lives until he has a room: a little house on the first lawn. It makes way for whatever he puts there.</summary>
internal sealed class FirstHut : Component
{
    private const float Size = 1.25f, Wide = 1.3f, Near = 1.5f, LooksEvery = .5f, Seconds = .4f;

    /// <summary>Beside the path, and in the picture as soon as he comes in.</summary>
    private static readonly Vector3 Place = new(2.15f, 0, 1);

    private GridSectionVisualBehaviour? house;
    private float nextLook;
    private bool isStanding = true;

    public required SceneObject Model { get; init; }
    public required BoxCollider Solid { get; init; }

    public static SceneObject Build()
    {
        var solid = new BoxCollider { Size = new(Wide, 2, Wide), Centre = new(0, 1, 0) };
        var model = new SceneObject("Model", scale: Size) { Town.Cottage.Drawn(), new ContactShade { Sides = new(Wide + .3f) } };
        return new SceneObject("First Hut", Place, new(0, 12, 0)) { solid, new FirstHut { Model = model, Solid = solid }, model };
    }

    protected override void OnStarted() => Look(0);

    protected override void OnUpdate()
    {
        if (Clock.Time >= nextLook) Look(Seconds);
    }

    private void Look(float seconds)
    {
        nextLook = Clock.Time + LooksEvery;
        if (house == null) house = Scenes.FindAll<GridSectionVisualBehaviour>().Find(static section => section._linkedId == "house");
        bool hasRoom = house != null && house._gridVisualization.Object.ActiveSelf;
        bool isWanted = !hasRoom && !Scenes.FindAll<GridItemHolder>().Exists(IsInTheWay);
        if (isWanted == isStanding) return;
        isStanding = Solid.Enabled = isWanted;
        Model.Transform.KillTweens();
        Model.Transform.TweenScale(isWanted ? Size : 0, seconds).Ease(isWanted ? Ease.OutBack : Ease.InBack);
    }

    private bool IsInTheWay(GridItemHolder thing) => Vector3.Distance(thing.Transform.Position with { Y = 0 }, Place) < Near;
}
