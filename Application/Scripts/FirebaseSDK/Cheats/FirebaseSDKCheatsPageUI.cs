/*
 * Builds one row per key and ties the row's events to the stored overrides. Setup adds the remote
 * keys first, then those known to this computer alone. The template row is the anchor: new rows
 * are created under its parent, and ResetTemplate moves it behind them again.
 */
namespace Quandrel.Application.FirebaseSDK.Cheats;

using Quandrel.Application.Cheats;
using Quandrel.Runtime;

/// <summary>Lists all remote values and all of this computer's own, and always last a row for a new one.</summary>
public sealed class FirebaseSDKCheatsPageUI : CheatsPageUI
{
    public required Template<FirebaseSDKCheatsConfigValueUI> _rowTemplate;
    public required FirebaseSDKCheatsConfigValueUI _firstTemplate;

    public void Setup(IRemoteConfigController remoteConfigController, FirebaseSDKCheatsOverrides overrides)
    {
        // Setup adds a handler and a full set of rows, so it is to run once per page. The value is
        // stored before the row is added, because AddFromLocalKey reads it back.
        _firstTemplate.AddLocal += (key, value) =>
        {
            overrides.SetValue(key, value);
            AddFromLocalKey(overrides, key);
        };
        string[] remote = [.. remoteConfigController.GetAllKeys()];
        foreach (string key in remote) AddFromFirebase(remoteConfigController, overrides, key);
        // A remote key with an override already has its row, hence Except.
        foreach (string key in overrides.GetAllKeys().Except(remote)) AddFromLocalKey(overrides, key);
        ResetTemplate();
    }

    private void AddFromFirebase(IRemoteConfigController service, FirebaseSDKCheatsOverrides overrides, string key)
    {
        // One kind at most is kept: flag first, then number, then text. Errors are suppressed
        // because a failed read merely leads to the next kind.
        var flag = service.GetBooleanValue(key, true);
        var number = flag.HasValue ? default : service.GetDoubleValue(key, true);
        var text = flag.HasValue || number.HasValue ? default : service.GetStringValue(key, true);
        var row = AddRow(overrides, key);
        row.SetupFromFirebase(key, new(text, number, flag), overrides.GetValue(key));
        row.Reset += () => overrides.RemoveValue(key);
    }

    private void AddFromLocalKey(FirebaseSDKCheatsOverrides overrides, string key)
    {
        var row = AddRow(overrides, key);
        row.SetupFromLocal(key, overrides.GetValue(key));
        row.RemoveKey += () => overrides.RemoveValue(key);
        ResetTemplate();
    }

    private FirebaseSDKCheatsConfigValueUI AddRow(FirebaseSDKCheatsOverrides overrides, string key)
    {
        var row = _rowTemplate.Create(_firstTemplate.Object.Parent);
        row.Save += value => overrides.SetValue(key, value);
        return row;
    }

    private void ResetTemplate()
    {
        _firstTemplate.SetupAsTemplate();
        // The last index: with three rows and the template, Count is 4 and the template goes to 3.
        _firstTemplate.Object.SiblingIndex = _firstTemplate.Object.Parent!.Children.Count - 1;
    }
}
