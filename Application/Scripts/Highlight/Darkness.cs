namespace Quandrel.Application.Highlight;

/// <summary>All covers that lessons have laid over the picture, so that what keeps out of their way needn't search for them.</summary>
internal sealed class Darkness
{
    private readonly List<HighlightUIRoot> _covers = [];

    public bool HasFallen => _covers.Exists(static cover => cover.IsDark);

    public void Add(HighlightUIRoot cover) => _covers.Add(cover);

    public void Remove(HighlightUIRoot cover) => _covers.Remove(cover);
}
