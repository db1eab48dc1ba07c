/*
 * Creates a row for each message already in the log, then one for each that is added while the
 * page lives. The copy button reads the same collection.
 */
namespace Quandrel.Application.Cheats.Console;

using Quandrel.Runtime;
using R3;

/// <summary>Shows the log as it grows.</summary>
public sealed class ConsoleCheatsPageUI : CheatsPageUI
{
    public required Template<ConsoleCheatsPageMessage> _messageTemplate;
    public required SceneObject _messages;
    public required ScrollView _list;
    public required Button _copyButton;

    public void Setup(IReadOnlyReactiveCollection<ConsoleLogMessage> log)
    {
        foreach (var message in log) CreateMessage(message);
        // The new rows need their layout first, or the scroll position would be set against the
        // old height.
        _messages.Require<LayoutGroup>().RebuildNow();
        _list.VerticalPosition = 0;       // the latest
        // The log outlives the page, so the subscription has to end with the page's destruction.
        log.ObserveAdd().Subscribe(added => CreateMessage(added.Value)).RegisterTo(DestroyToken);
        // Reads the log at the click, including messages that came after Setup.
        _copyButton.Clicked += () => CopyToClipboard(log);
    }

    private void CreateMessage(ConsoleLogMessage message) => _messageTemplate.Create(_messages).Setup(message);

    private static void CopyToClipboard(IReadOnlyReactiveCollection<ConsoleLogMessage> log) =>
        Clipboard.Current.Text = string.Join(Environment.NewLine, log.Select(static message => $"{message.Text}.${message.StackTrace}"));
}
