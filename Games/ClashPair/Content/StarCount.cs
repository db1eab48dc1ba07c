namespace Quandrel.ClashPair.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Beside the number at the end of a line, once the line is worth a new star.</summary>
public sealed class StarCount : Component
{
    private const float Soft = 14;

    private float size;

    public required GridManager Grid { get; init; }

    /// <summary>Somebody is attacked: that matters more.</summary>
    public required SceneObject Attack { get; init; }

    public static SceneObject Build(GridManager grid, SceneObject attack) =>
        new("Next Star", RectTransform.At(Anchor.Left, Anchor.Centre, -24, 4, 88, 88))
        {
            new StarCount { Grid = grid, Attack = attack }, new Image { Sprite = "Star", Shadow = .25f },
            Widgets.Text(RectTransform.Fill(0, 6, 0, 0), "+1", Theme.OnColour(31, Theme.Treat)),
        };

    protected override void OnUpdate()
    {
        var prize = Grid.Line.Count > Grid.orbRequirement ? Grid.Line[Grid.orbRequirement].prop : null;
        bool isEarned = prize != null && prize.team == Prop.Team.enemy && !Attack.ActiveSelf;
        size = size.Nearing(isEarned ? 1 : 0, Soft);
        Transform.LocalScale = new(size);
    }
}
