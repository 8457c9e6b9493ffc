using Zorvanta.Game.Career.Rules;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Online;
using Zorvanta.Platform.Scenes;
using Zorvanta.Platform.Storage;
using Zorvanta.Protocol;
using static Zorvanta.Protocol.Endpoints;
using static Zorvanta.Protocol.ResponseCodes;

namespace Zorvanta.Game.Career.Sync;

/// <summary>The career page's requests to the game server. An answer that comes after the page has gone is dropped.</summary>
sealed class CareerServer(ClientManager client, Component page)
{
    int pushCount;

    /// <summary>Whether the server holds a career of this user; null as long as it hasn't said.</summary>
    public bool? IsMyCareerUserAvailable { get; private set; }

    /// <summary>The id of that career. It stays the same after a reset.</summary>
    public string CareerId { get; private set; } = "";

    /// <summary>Whether the last push hasn't been confirmed, in this visit or an earlier one.</summary>
    public bool IsUnsent
    {
        get => Store.IsOn(GameData.PREFS_MYCAREER_UNSENT);
        private set
        {
            Store.Switch(GameData.PREFS_MYCAREER_UNSENT, value);
            Store.Save();
        }
    }

    PreferenceStore Store => page.Host.Preferences;

    /// <param name="answered">Gets the server's copy; null if it has none.</param>
    /// <param name="failed">Called if there was no answer, or none that can be read.</param>
    public void CheckUserInDB(Action<MyCareerState?> answered, Action failed)
    {
        var request = new FetchMyCareer { user_id = Account.UserId };
        client.PostMyCareerData(request.ToJson(), url_mycareer_get_player, Take, page);

        void Take(ResponseMyCareer? answer, bool isError)
        {
            if (answer == null)
            {
                failed();
                return;
            }
            IsMyCareerUserAvailable = answer.response_code == RESPONSE_CODE_MYCAREER_GET_SUCCESSFUL;
            if (IsMyCareerUserAvailable == false)
                answered(null);
            else if (answer.result.my_career is [var first, ..] && ServerCopy.Unpack(first) is { } copy)
            {
                CareerId = copy.career_id;
                answered(copy);
            }
            else
                failed();
        }
    }

    /// <param name="done">Gets the career as the server has stored it; null if it hasn't.</param>
    public void CreateNewMyCareerPlayer(MyCareerState player, Action<MyCareerState?> done)
    {
        client.PostMyCareerCreateUserData(Unplayed(player).ToJson(), url_mycareer_create_player, Take, page);

        void Take(ResponseMyCareerNewUser? answer, bool isError)
        {
            if (answer?.response_code != RESPONSE_CODE_MYCAREER_CREATE_SUCCESSFUL)
            {
                done(null);
                return;
            }
            IsMyCareerUserAvailable = true;
            IsUnsent = false;
            CareerId = answer.result.my_career.career_id;
            done(ServerCopy.Unpack(answer.result.my_career));
        }
    }

    /// <summary>A push that fails is repeated at the next visit, so that nobody has to wait for it.</summary>
    public void UpdateMyCareerPlayerData(MyCareerState career)
    {
        int thisPush = ++pushCount;
        IsUnsent = true;
        var packed = CareerPacking.Pack(career);
        UnsentCareer.Keep(Store, packed);
        Update(packed, isStored =>
        {
            if (!isStored || thisPush != pushCount)
                return;
            IsUnsent = false;
            UnsentCareer.MarkSent(Store);
        });
    }

    /// <summary>Replaces the server's career by one without a name and without figures.</summary>
    public void ResetMyCareer(string careerId, MyCareerState blank, Action<bool> done)
    {
        if (IsMyCareerUserAvailable == false)
        {
            done(true);
            return;
        }
        blank.name = "";
        blank.gender = "";
        Update(Unplayed(blank), isStored =>
        {
            if (isStored)
            {
                IsMyCareerUserAvailable = true;
                IsUnsent = false;
                if (CareerId == "")
                    CareerId = careerId;
                UnsentCareer.MarkSent(Store);
            }
            done(isStored);
        });
    }

    void Update(MyCareerUserData player, Action<bool> done) =>
        client.PostData(
            player.ToJson(),
            url_mycareer_update_player,
            (answer, _) => done(answer?.response_code == RESPONSE_CODE_MYCAREER_UPDATE_SUCCESSFUL),
            page
        );

    // The server's form of a career that hasn't begun.
    MyCareerUserData Unplayed(MyCareerState player)
    {
        var packed = CareerPacking.Pack(player);
        packed.is_captain = "false";
        packed.is_wicket_keeper = "false";
        packed.international_rank = "0";
        packed.misc1 = "1;0:0:0:0:0;false:false:false:false:false;:;false;;;";
        packed.misc2 = "0;0(0);0;0/0";
        packed.misc3 = $"false;{CupsWon.None}";
        return packed;
    }
}
