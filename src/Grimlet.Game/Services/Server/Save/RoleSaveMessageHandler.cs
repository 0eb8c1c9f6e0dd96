/*
 * Sends the save as gzip-packed text and takes over the copy that the reply brings back. Request
 * does nothing without an account. Response passes the reply's save to RemoteSave, stamps its time
 * of receipt and only then stores the data. A refusal and an error close the waiting panel too.
 */
namespace Grimlet.Game;

/// <summary>Uploads the whole save. The server answers with the copy that it keeps.</summary>
public sealed class RoleSaveMessageHandler : BaseMessageHandler
{
    public override MessageTypeConstVal Type => MessageTypeConstVal.RoleSave;

    public override void Request(int nextKey)
    {
        if (!RemoteSave.HasAccount)
            return;
        SendInEnvelope(GZipUtils.Compress(GameJson.Unescape(RemoteSave.GetUpload())), nextKey);
    }

    public override void Response(string responseText, int nextKey)
    {
        // Read once, before the reply is dealt with, so the logged time leaves that work out and
        // receiveTime is the same instant.
        double now = NowMills;
        Log.Info($"The save upload took {now - RemoteSave.GetData().saveTime} ms.");
        // A reply without a save throws here, before receiveTime is set or anything is stored.
        RemoteSave.DealServerData(DataOf<RoleDTO>(responseText).other ?? throw new InvalidDataException("The reply carries no save."));
        RemoteSave.GetData().receiveTime = now;
        RemoteSave.SaveData();
        CloseWaitingPanel();
    }

    public override void Refused() => CloseWaitingPanel();

    public override void ErrorResponse(HttpReply request)
    {
        base.ErrorResponse(request);
        CloseWaitingPanel();
    }

    public override void MakeHeader(HttpCall request)
    {
        // Only the content inside the body is packed; the server expects the header all the same.
        request.SetHeader("Content-Type", JsonContent);
        request.SetHeader("Content-Encoding", "gzip");
        request.SetHeader("Accept-Encoding", "gzip");
        SetAccountHeaders(request);
    }

    public override string GetFormat() => "{0}vj/api";

    private static void CloseWaitingPanel() => Panels.ClosePanel(Wndid.LoadingDataUI);
}
