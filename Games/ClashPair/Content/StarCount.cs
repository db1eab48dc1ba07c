namespace Quandrel.ClashPair.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Beside the number at the end of a line: a star that grows with it, and shines once the line is worth a new one.</summary>
public sealed class StarCount : Component
{
    private const int From = 3;
    private const float Pale = .5f, Small = .6f, Soft = 14;

    private float size;

    public required GridManager Grid { get; init; }
    public required CanvasGroup Face { get; init; }

    /// <summary>Somebody is attacked: that matters more.</summary>
    public required SceneObject Attack { get; init; }

    public static SceneObject Build(GridManager grid, SceneObject attack)
    {
        var face = new CanvasGroup { Alpha = 0, BlocksTouches = false };
        return new("Next Star", RectTransform.At(Anchor.Left, Anchor.Centre, 46, 6, 96, 96))
        {
            face, new StarCount { Grid = grid, Face = face, Attack = attack }, new Image { Sprite = "Star", Shadow = .25f },
        };
    }

    protected override void OnUpdate()
    {
        int steps = Grid.Line.Count - 1, lacks = Grid.orbRequirement - steps;
        var prize = lacks <= 0 ? Grid.Line[Grid.orbRequirement].prop : null;
        bool isEarned = prize != null && prize.team == Prop.Team.enemy, isShown = !Attack.ActiveSelf && (isEarned || lacks > 0 && steps >= From);
        float share = steps / (float)Grid.orbRequirement;
        size = size.Nearing(!isShown ? 0 : isEarned ? 1.15f : Small + (1 - Small) * share, Soft);
        Transform.LocalScale = new(size);
        Face.Alpha = !isShown ? 0 : isEarned ? 1 : Pale + (1 - Pale) * share;
    }
}
