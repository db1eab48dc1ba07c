namespace Quandrel.ClashPair.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Goes along with the end of a line: how many it still lacks for a new star, and the star once it is earned.</summary>
public sealed class StarCount : Component
{
    private const int From = 3;
    private const float Pale = .45f, Small = .62f, Soft = 14;

    private float size;

    public required GridManager Grid { get; init; }
    public required CanvasGroup Face { get; init; }
    public required Label Count { get; init; }

    public bool IsEarned { get; private set; }

    public static SceneObject Build(GridManager grid)
    {
        var face = new CanvasGroup { Alpha = 0, BlocksTouches = false };
        var count = new Label("", Theme.OnColour(46, Theme.Treat));
        return new("Next Star", RectTransform.At(Anchor.Bottom, Anchor.Centre, 0, 236, 132, 132))
        {
            face, new StarCount { Grid = grid, Face = face, Count = count },
            new SceneObject("Star", RectTransform.Fill()) { new Image { Sprite = "Star", Shadow = .35f } },
            new SceneObject("Count", RectTransform.Fill()) { count },
        };
    }

    protected override void OnUpdate()
    {
        int steps = Grid.Line.Count - 1, lacks = Grid.orbRequirement - steps;
        var prize = lacks <= 0 ? Grid.Line[Grid.orbRequirement].prop : null;
        IsEarned = prize != null && prize.team == Prop.Team.enemy;
        bool isShown = IsEarned || lacks > 0 && steps >= From;
        size = size.Nearing(isShown ? IsEarned ? 1.15f : Small + (1 - Small) * steps / Grid.orbRequirement : 0, Soft);
        Transform.LocalScale = new(size);
        Face.Alpha = !isShown ? 0 : IsEarned ? 1 : Pale + (1 - Pale) * steps / Grid.orbRequirement;
        Count.Text = IsEarned || lacks <= 0 ? "" : lacks.ToString(System.Globalization.CultureInfo.InvariantCulture);
    }
}
