namespace Quandrel.Art;

using Quandrel.Runtime;

/// <summary>Ready panels to put on an element: what holds things, and what is read. Keys have their own face.</summary>
public static class Looks
{
    /// <summary>Paper that holds other things.</summary>
    public static PanelFace Card(float radius = 44, float lip = 10) => new()
    {
        Skin = new Skin { Top = Theme.Paper.Top, Bottom = Theme.Paper.Bottom, Edge = Theme.Paper.Lip, Radius = radius, Lip = lip },
        ShadowSoftness = 22, ShadowDrop = 14,
    };

    /// <summary>A hollow in paper, for rows of a list.</summary>
    public static PanelFace Well(float radius = 36) => new()
    {
        Skin = new Skin { Top = Theme.Well.Fade(0.6f), Bottom = Theme.Well.Fade(0.6f), Radius = radius }, ShadowSoftness = 0,
    };

    /// <summary>White edge, no dark line: says something, is not pressed.</summary>
    public static PanelFace Tag(in Tone tone, float radius = 24) => new()
    {
        Skin = new Skin { Top = tone.Top, Bottom = tone.Bottom, Edge = 0xFFFFFF, Radius = radius, Border = 6 }, ShadowSoftness = 10, ShadowDrop = 8,
    };

    /// <summary>The light ground of one reward.</summary>
    public static PanelFace Tile(in Tone tone, float width) => new()
    {
        Skin = new Skin
        {
            Top = Rgba.Lerp(tone.Top, Rgba.White, 0.6f), Bottom = Rgba.Lerp(tone.Bottom, Rgba.White, 0.25f), Edge = 0xFFFFFF, Radius = width * 0.16f,
            Border = width * 0.03f,
        },
    };

    /// <summary>A small round mark at a corner: something waits here.</summary>
    public static PanelFace Badge(in Tone tone, float size) => new()
    {
        Skin = new Skin { Top = tone.Top, Bottom = tone.Bottom, Edge = tone.Lip, Radius = size / 2, Lip = 4 }, Rim = 5, ShadowSoftness = 0,
    };
}
