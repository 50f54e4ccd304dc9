/*
 * Answers the server's user info by announcing that the connection succeeded, then stores the
 * first listed role and sends its id back as the choice.
 */
using Common;
using Engine;
using ProtoCmd;

namespace zub.game;

/// <summary>Enters the game with the account's first role.</summary>
public sealed class SelectUserCmdProcessor : BaseCmdProcessor
{
    /// <summary>Where the chosen role is kept.</summary>
    private const int RoleKey = 1;

    public SelectUserCmdProcessor() => addProcessor<stUserInfoUserCmd>(1, onUserInfo);

    [Inject]
    public IDataRepository dataRepo { get; set; } = null!;

    public void selectRole(SelectUserInfo role)
    {
        dataRepo.SetData(RoleKey, role);
        Messenger.Broadcast<BaseCmd>(ServerHandler.SEND_CMD, new stLoginSelectUserCmd { charNo = role.id });
    }

    private void onUserInfo(stUserInfoUserCmd cmd)
    {
        Messenger.Tell(SocketEventType.SERVER_CONNECT_SUCCESS);
        // An account without roles chooses nothing: no role is stored and no command goes out.
        if (cmd.charInfo.Count > 0) selectRole(cmd.charInfo[0]);
    }
}
