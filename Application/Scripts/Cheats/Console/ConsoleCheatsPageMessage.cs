/*
 * Fills one row of the console's list from a message: its text, the icon of its level and, if
 * there is a stack trace, a button that reveals it. Setup is meant to run once per created row, as
 * each call adds another click handler.
 */
namespace Quandrel.Application.Cheats.Console;

using Quandrel.Runtime;

/// <summary>One message of the log. Where it came from unfolds with a click.</summary>
public sealed class ConsoleCheatsPageMessage : Component
{
    public required Label _message;
    public required Button _stackTraceButton;
    public required Label _stackTrace;
    public required Image _info;
    public required Image _warning;
    public required Image _error;
    public required Image _exception;
    public required Image _assert;

    public void Setup(ConsoleLogMessage message)
    {
        (_message.Text, _stackTrace.Text) = (message.Text, message.StackTrace);
        _stackTrace.Object.SetActive(false);
        _stackTraceButton.Object.SetActive(message.StackTrace.Length > 0);
        _stackTraceButton.Clicked += Unfold;
        // The five comparisons exclude each other, so exactly one icon is visible for any defined
        // level.
        _info.Enabled = message.Level == ConsoleLogLevel.Log;
        _warning.Enabled = message.Level == ConsoleLogLevel.Warning;
        _error.Enabled = message.Level == ConsoleLogLevel.Error;
        _exception.Enabled = message.Level == ConsoleLogLevel.Exception;
        _assert.Enabled = message.Level == ConsoleLogLevel.Assert;
    }

    /// <summary>
    /// Works one way: the button disappears with the click, and the trace stays open as long as the
    /// row lives.
    /// </summary>
    private void Unfold()
    {
        _stackTraceButton.Object.SetActive(false);
        _stackTrace.Object.SetActive(true);
    }
}
