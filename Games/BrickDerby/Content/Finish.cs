namespace Quandrel.BrickDerby;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Who has flown home, and what is said to the others.</summary>
public sealed class Finish : Component
{
    private readonly SoundSource source = new();

    /// <summary>None as long as all are here.</summary>
    public BrickDerbyCharacter? Winner { get; set; }

    public required SceneObject Screen { get; init; }
    public required Label Text { get; init; }

    public void Show()
    {
        bool isOwn = Winner != null && !Winner.IsNPC;
        (Text.Text, Text.Style) = isOwn ? ("Flying home!", Theme.Title(140, Theme.Treat)) : ("Too late!", Theme.Title(140, Theme.Stop));
        Screen.SetActive(true);
        source.Play(isOwn ? SoundBook.Victory : SoundBook.Fail);
    }

    protected override void OnStarted() => Object.Add(source);
}
