namespace Quandrel.TitanDash.Content;

using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Tells whoever runs towards walls of two colours which one lets him through, until he has met one: the other ends his run.</summary>
internal static class WallHint
{
    private const string Topic = "Coloured walls";
    private const float Far = 30;

    /// <param name="isRaging">Whether every wall lets him through.</param>
    public static SceneObject Build(Func<bool> isRaging)
    {
        List<WallVisual>? walls = null;
        TitanDashCharacterVisuals? runner = null;
        return HintLine.While(() =>
        {
            if (isRaging() || Told.Knows(Topic)) return "";
            if (runner == null) runner = Scenes.Find<TitanDashCharacterVisuals>();
            if (runner == null) return "";
            walls ??= Coloured();
            return walls.Exists(IsAhead) ? "Break through your colour!" : "";
        });

        bool IsAhead(WallVisual wall) => wall != null && wall.Transform.Position.Z - runner!.Transform.Position.Z is > 0 and < Far;
    }

    private static List<WallVisual> Coloured()
    {
        var walls = Scenes.FindAll<WallVisual>().FindAll(static wall => !wall._scoreRoadWall && wall._color != TitanDashStatic.Color.NoColor);
        foreach (var wall in walls) wall.Burst += static _ => Told.Note(Topic);
        return walls;
    }
}
