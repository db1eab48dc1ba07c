namespace Quandrel.Utils.Network;

using System.Net.NetworkInformation;

/// <summary>Asks the computer, not a server, whether it is on a network.</summary>
public static class NetworkChecker
{
    public static bool HasNetworkConnectivity() => NetworkInterface.GetIsNetworkAvailable();
}
