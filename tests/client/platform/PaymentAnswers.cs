/*
 * Notes the name of each payment answer in the order of arrival and ignores the order text, so
 * that a test can put it on the "sdkconnector" object and compare the list with the expected
 * outcome.
 */
using Engine;

namespace Client.Tests.platform;

/// <summary>Hears the publisher's answers beside the game.</summary>
internal sealed class PaymentAnswers : Component
{
    public List<string> Heard { get; } = [];

    public void PayResultSuccess(string order) => Heard.Add(nameof(PayResultSuccess));

    public void PayResultUserCancel(string order) => Heard.Add(nameof(PayResultUserCancel));

    public void PayResultNetworkFail(string order) => Heard.Add(nameof(PayResultNetworkFail));

    public void PayResultServerReturnError(string order) => Heard.Add(nameof(PayResultServerReturnError));

    public void PayResultOrderSerialSubmitted(string order) => Heard.Add(nameof(PayResultOrderSerialSubmitted));
}
