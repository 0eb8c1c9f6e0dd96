/*
 * Numbers the mail states in an order that matters: MailMgr treats those below STATE_RECEIVED as
 * uncollected.
 */
namespace Grimlet.Game;

/// <summary>The states of a mail.</summary>
public static class MailConstVal
{
    public const int STATE_UNREAD = 1;
    public const int STATE_HAD_READ = 2;
    public const int STATE_RECEIVED = 3;
    public const int STATE_EXPIRED = 4;
    public const int STATE_DELETED = 5;
}
