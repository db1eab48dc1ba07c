namespace Quandrel.Shared.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Keeps a place for everything of a kind that the player has yet to find, counts it, and tells where it is.</summary>
internal sealed class StillToFind : Component
{
    public const float Height = 84;

    private readonly List<SceneObject> places = [];
    private int found = -1;

    public required SceneObject Tiles { get; init; }
    public required Label Text { get; init; }

    /// <summary>What there is, as the player calls it, and how many.</summary>
    public required string Things { get; init; }
    public required int Total { get; init; }

    /// <param name="label">Of the assets that there is one of for each.</param>
    public static SceneObject Build(SceneObject tiles, string label, string things)
    {
        var text = Widgets.Text(RectTransform.Fill(30, 12, 30, 10), "", Theme.Plain(40), "Found");
        return new SceneObject("Still to Find", RectTransform.Across(0, 78, Height, Theme.Margin, Theme.Margin))
        {
            Looks.Well(36), text,
            new StillToFind { Tiles = tiles, Text = text.Require<Label>(), Things = things, Total = Assets.GetAddresses(label).Count() },
        };
    }

    protected override void OnLateUpdate()
    {
        int now = Tiles.Children.Count - places.Count - 1;      // one tile is for none of them
        if (now == found) return;
        found = now;
        foreach (var place in places) place.DestroyNow();
        places.Clear();
        while (places.Count < Total - found) places.Add(Place());
        foreach (var place in places) Tiles.Add(place);
        Text.Text = found >= Total ? $"All {Total} {Things} are yours!" : $"{found} of {Total} {Things}. Chests and levels bring more!";
    }
    private static SceneObject Place() => new("To Be Found", RectTransform.At(Anchor.Centre, 0, 0, 100, 100))
    {
        Looks.Well(40), Widgets.Text(RectTransform.Fill(), "?", TextStyle.Plain(90, Theme.WellDeep)),
    };
}
