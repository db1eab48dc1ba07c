namespace Quandrel.VillageFuse.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Whoever has vanished into a new home comes out on its roof and waves: words of joy want a face.</summary>
internal sealed class OnTheRoof : Component
{
    private const float Gone = .3f, Roof = .42f, Size = 1.15f, Higher = .75f, Seconds = .35f;

    private static readonly StateTable Joy = new StateTable().Add("Wave", FigureClips.Cheer);

    private SceneObject? owner;

    public required Outfit Outfit { get; init; }
    public required Transform Figure { get; init; }
    public required VirtualCamera Camera { get; init; }

    protected override void OnLateUpdate()
    {
        if (owner == null)
        {
            if (Figure.LocalScale.X > Gone) return;
            ComeOut();
        }

        var way = Stage.Current.Camera.Position - Transform.Position;
        owner!.Transform.LocalAngles = new(0, MathF.Atan2(way.X, way.Z) * 180 / MathF.PI, 0);
    }

    private void ComeOut()
    {
        owner = Art.Figure.Create(Outfit, "Owner");
        owner.Add(new Animator(Joy));
        owner.Transform.LocalPosition = new(0, Roof, 0);
        owner.Transform.LocalScale = default;
        Object.Add(owner);
        owner.Transform.TweenScale(Size, Seconds).Ease(Ease.OutBack);
        Camera.FollowOffset += new Vector3(0, Higher, 0);
    }
}
