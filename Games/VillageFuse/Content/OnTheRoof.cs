namespace Quandrel.VillageFuse.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Whoever has vanished into a new home comes out on its roof and waves: words of joy want a face. There he stays.</summary>
internal sealed class OnTheRoof : Component
{
    private const string Place = "On The Roof";

    private const float Gone = .3f, Roof = .42f, Size = People.GuideSize, Seconds = .35f, Near = .5f;

    private static readonly StateTable Joy = new StateTable().Add("Wave", FigureClips.Cheer);

    private bool isOut;

    public required Outfit Outfit { get; init; }
    public required Transform Figure { get; init; }

    /// <summary>The house takes its owner along wherever it is put.</summary>
    public static SceneObject Put(Outfit outfit, VillageFuseBlock home)
    {
        var figure = Art.Figure.Create(outfit, "Owner");
        figure.Add(new Animator(Joy));
        figure.Add(new GoesIn { Home = home });
        var owner = new SceneObject(Place, new Vector3(0, Roof, 0), scale: Size) { new PlaysToUs { TurnsAtRestOnly = true }, figure };
        home.Object.Add(owner);
        if (home.Object.GetInChildren<RoofGarden>() is { } garden) garden.Clear();
        return owner;
    }

    protected override void OnLateUpdate()
    {
        if (!isOut && Figure.LocalScale.X <= Gone) ComeOut();
    }

    private void ComeOut()
    {
        isOut = true;
        var home = Scenes.Find<VillageFuseEngine>()?.Blocks.FindAll(IsHome)
            .MinBy(block => Vector3.Distance(block.Transform.Position, Transform.Position));      // houses may stand on one another
        if (home == null) home = Object.Require<VillageFuseBlock>();        // the seat, which is cleared away soon
        var owner = Put(Outfit, home);
        owner.Transform.LocalScale = default;
        owner.Transform.TweenScale(Size, Seconds).Ease(Ease.OutBack);
    }

    /// <summary>Whoever waited for his land to rise jumps to that, and his house stands on it.</summary>
    private bool IsHome(VillageFuseBlock block) =>
        block.House != null && ((block.Transform.Position - Transform.Position) with { Y = 0 }).Length() < Near;
}
