namespace Quandrel.Walker;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Shows where a raised foot would come down now, and turns red over what it had better not touch.</summary>
public sealed class SoleMark : Component
{
    private const float OnFloor = .022f, OverThings = .2f, Size = 1.2f;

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
        Transform.Position = place with { Y = isDanger ? OverThings : OnFloor };
        Transform.LocalScale = Walker.IsSwinging && !Walker.IsDead ? new Vector3(isLeft ? -1 : 1, 1, 1) * Size : Vector3.Zero;
        Print.Colour = isDanger ? Palette.Red : Palette.Yellow;
    }

    private static bool Touches(Vector3 foot, StepableItem item)
    {
        var (min, max) = item.Object.Require<BoxCollider>().Bounds;
        return foot.X + Low.X < max.X && foot.X + High.X > min.X && foot.Z + Low.Y < max.Z && foot.Z + High.Y > min.Z;
    }
}
