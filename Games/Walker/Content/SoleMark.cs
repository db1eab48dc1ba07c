namespace Quandrel.Walker;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>
/// Shows where a raised foot would come down now, through whatever lies there. It turns red over what the foot had better not touch, and a moment
/// before it gets there: whoever lets go then is safe.
/// </summary>
public sealed class SoleMark : Component
{
    private const float OnFloor = .022f, Size = 1.2f, Warns = .2f, Rim = .06f;

    private static readonly Vector2 Low = new(-.085f, -.11f), High = new(.085f, .23f);

    private List<StepableItem> dangers = [];

    public required WalkerCharacter Walker { get; init; }
    public required MeshRenderer Print { get; init; }

    protected override void OnStarted() =>
        dangers = Scenes.FindAll<StepableItem>().FindAll(static item => item._reaction is ReactionType.die or ReactionType.slip);

    protected override void OnLateUpdate()
    {
        bool isLeft = Walker._leftFoot.Position.Y > Walker._rightFoot.Position.Y;
        var place = (isLeft ? Walker._leftFoot : Walker._rightFoot).Position;
        bool isDanger = dangers.Exists(item => !item.IsStepped && Touches(place, item));
        Transform.Position = place with { Y = OnFloor };
        Transform.LocalScale = Walker.IsSwinging && !Walker.IsDead ? new Vector3(isLeft ? -1 : 1, 1, 1) * Size : Vector3.Zero;
        Print.Colour = isDanger ? Palette.Red : Palette.Leaf;
    }

    private static bool Touches(Vector3 foot, StepableItem item)
    {
        var (min, max) = item.Object.Require<BoxCollider>().Bounds;
        return foot.X + Low.X < max.X && foot.X + High.X > min.X && foot.Z + Low.Y - Rim < max.Z && foot.Z + High.Y + Warns > min.Z;
    }
}
