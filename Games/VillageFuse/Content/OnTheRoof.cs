namespace Quandrel.VillageFuse.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Whoever has vanished into a new home comes out on its roof and waves: words of joy want a face. There he stays.</summary>
internal sealed class OnTheRoof : Component
{
    private const float Gone = .3f, Roof = .42f, Size = 1.15f, Higher = .75f, Seconds = .35f, Near = .5f;

    private static readonly StateTable Joy = new StateTable().Add("Wave", FigureClips.Cheer);

    private bool isOut;

    public required Outfit Outfit { get; init; }
    public required Transform Figure { get; init; }
    public required VirtualCamera Camera { get; init; }

    protected override void OnLateUpdate()
    {
        if (!isOut && Figure.LocalScale.X <= Gone) ComeOut();
    }

    private void ComeOut()
    {
        isOut = true;
        var figure = Art.Figure.Create(Outfit, "Owner");
        figure.Add(new Animator(Joy));
        var owner = new SceneObject("On The Roof", new Vector3(0, Roof, 0), scale: 0) { new PlaysToUs { TurnsAtRestOnly = true }, figure };
        var home = Scenes.Find<VillageFuseEngine>()?.Blocks.Find(IsHome);
        (home == null ? Object : home.Object).Add(owner);
        owner.Transform.TweenScale(Size, Seconds).Ease(Ease.OutBack);
        Camera.FollowOffset += new Vector3(0, Higher, 0);
    }

    /// <summary>The seat is cleared away soon; the house stays, and takes him along wherever it is put.</summary>
    private bool IsHome(VillageFuseBlock block) =>
        block.House != null && Vector3.Distance(block.Transform.Position, Transform.Position) < Near;
}
