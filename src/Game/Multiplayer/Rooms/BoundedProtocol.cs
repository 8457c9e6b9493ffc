/*
 * Wraps SignalR's JSON protocol, passing everything through to it except that TryParseMessage also
 * limits how much unparsed input may pile up. RoomLink registers it for its hub connection.
 */
using System.Buffers;
using System.Diagnostics.CodeAnalysis;
using Microsoft.AspNetCore.Connections;
using Microsoft.AspNetCore.SignalR;
using Microsoft.AspNetCore.SignalR.Protocol;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Multiplayer.Rooms;

/// <summary>SignalR's own protocol with a limit: an endless message closes its connection before it fills the game's memory.</summary>
sealed class BoundedProtocol : IHubProtocol
{
    readonly JsonHubProtocol json = new();

    public string Name => json.Name;
    public int Version => json.Version;
    public TransferFormat TransferFormat => json.TransferFormat;

    public bool IsVersionSupported(int version) => json.IsVersionSupported(version);

    public ReadOnlyMemory<byte> GetMessageBytes(HubMessage message) => json.GetMessageBytes(message);

    public void WriteMessage(HubMessage message, IBufferWriter<byte> output) => json.WriteMessage(message, output);

    public bool TryParseMessage(ref ReadOnlySequence<byte> input, IInvocationBinder binder, [NotNullWhen(true)] out HubMessage? message)
    {
        if (json.TryParseMessage(ref input, binder, out message))
            return true;
        // Checked only after parsing has failed: while a message is incomplete, its bytes stay in
        // input, so the length shows how much has gathered. Up to the limit, false just asks for
        // more data.
        if (input.Length > RoomRules.LargestMessage)
            throw new InvalidDataException("The message is too long.");
        return false;
    }
}
