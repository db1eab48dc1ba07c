namespace Quandrel.GameHub.Content;

using Quandrel.Runtime;

/// <summary>Belongs on what covers a part of the house for a while: no sign peeps out from behind it.</summary>
internal sealed class OverHouse : Component
{
    public static List<RectTransform> All => World.Current.Get<Covers>().All;

    protected override void OnEnabled() => All.Add((RectTransform)Transform);

    protected override void OnDisabled() => All.Remove((RectTransform)Transform);

    private sealed class Covers
    {
        public List<RectTransform> All { get; } = [];
    }
}
