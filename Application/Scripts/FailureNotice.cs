namespace Quandrel.Application;

using Quandrel.Runtime;

/// <summary>Tells the player in plain words that the game has to end, and where its log is; then the window closes with an error code.</summary>
public static class FailureNotice
{
    private const string KEY = "Application/FailureNotice";
    private const int ERROR_CODE = 1;

    public static void Show(Exception reason)
    {
        Log.Error(reason, "The application cannot go on");
        try
        {
            var notice = Assets.Instantiate(KEY).Object;
            notice.GetInChildren<Button>(includeInactive: true)!.Clicked += Close;
        }
        catch (Exception error)
        {
            Log.Error(error, "The failure cannot even be shown");
            Close();
        }
    }

    private static void Close() => World.Current.Exit(ERROR_CODE);
}
