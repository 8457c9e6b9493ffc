/*
 * Creates the first tables and indexes of GameDatabase. Up calls four helpers, and CreateAccounts
 * must come first, because PostgreSQL refuses a foreign key to a table that doesn't exist yet.
 * These references cascade, so deleting an account also deletes its scores, career, friendships
 * and event results, while ScoreBands and CampaignCounts hold bare counts and stay as they are.
 * The composite keys repeat those in GameDatabase.OnModelCreating, so the two must change
 * together. Counted annotates number keys for both databases, and each provider reads its own
 * annotation.
 */
using Microsoft.EntityFrameworkCore.Infrastructure;
using Microsoft.EntityFrameworkCore.Migrations;
using Microsoft.EntityFrameworkCore.Migrations.Operations;
using Microsoft.EntityFrameworkCore.Migrations.Operations.Builders;
using Npgsql.EntityFrameworkCore.PostgreSQL.Metadata;

namespace Zorvanta.Server.Storage.Migrations;

/// <summary>Migrations are written by hand and name no column types, so that one serves both databases.</summary>
[DbContext(typeof(GameDatabase))]
[Migration("20261226000000_FirstTables")]
sealed class FirstTables : Migration
{
    protected override void Up(MigrationBuilder tables)
    {
        CreateAccounts(tables);
        CreateRankings(tables);
        CreateCareers(tables);
        CreateEventsAndCampaigns(tables);
    }

    static void CreateAccounts(MigrationBuilder tables)
    {
        tables.CreateTable(
            "Accounts",
            table => new
            {
                Id = Counted(table.Column<long>()),
                Name = table.Column<string>(),
                NameKey = table.Column<string>(),
                FullName = table.Column<string>(),
                Email = table.Column<string>(),
                PasswordHash = table.Column<string>(),
                Totals = table.Column<string>(),
            },
            constraints: table => table.PrimaryKey("PK_Accounts", row => row.Id)
        );
        // The key comes from StoredAccount.KeyOf, so " Ann" and "ann" both become "ANN" and clash
        // here. GameDatabase.TryAdd turns such a violation into false.
        tables.CreateIndex("IX_Accounts_NameKey", "Accounts", "NameKey", unique: true);
        // Follows the library's DataProtectionKey class, whose id is an int and whose two texts
        // may be null.
        tables.CreateTable(
            "DataProtectionKeys",
            table => new
            {
                Id = Counted(table.Column<int>()),
                FriendlyName = table.Column<string>(nullable: true),
                Xml = table.Column<string>(nullable: true),
            },
            constraints: table => table.PrimaryKey("PK_DataProtectionKeys", row => row.Id)
        );
    }

    static void CreateRankings(MigrationBuilder tables)
    {
        tables.CreateTable(
            "Scores",
            table => new
            {
                AccountId = table.Column<long>(),
                Statistic = table.Column<int>(),
                Value = table.Column<int>(),
            },
            constraints: table =>
            {
                table.PrimaryKey("PK_Scores", row => new { row.AccountId, row.Statistic });
                table.ForeignKey("FK_Scores_Account", row => row.AccountId, "Accounts", "Id", onDelete: ReferentialAction.Cascade);
            }
        );
        // Within a statistic the highest value comes first, and equal values follow the account
        // id: 90 of account 7, 90 of account 9, then 80. A ranking can be read in this order
        // without sorting.
        tables.CreateIndex("IX_Scores_Ranking", "Scores", ["Statistic", "Value", "AccountId"], descending: [false, true, false]);
        // Floor is the lowest value of a band, as ScoreBand.FloorOf gives it. The value 1000 has
        // ten bits, so the lowest five are cleared to give 992, and that row counts the players
        // from 992 to 1023.
        tables.CreateTable(
            "ScoreBands",
            table => new
            {
                Statistic = table.Column<int>(),
                Floor = table.Column<int>(),
                Players = table.Column<int>(),
            },
            constraints: table => table.PrimaryKey("PK_ScoreBands", row => new { row.Statistic, row.Floor })
        );
    }

    static void CreateCareers(MigrationBuilder tables)
    {
        tables.CreateTable(
            "Careers",
            table => new
            {
                Id = Counted(table.Column<long>()),
                AccountId = table.Column<long>(),
                Runs = table.Column<int>(),
                Player = table.Column<string>(),
            },
            constraints: table =>
            {
                table.PrimaryKey("PK_Careers", row => row.Id);
                table.ForeignKey("FK_Careers_Account", row => row.AccountId, "Accounts", "Id", onDelete: ReferentialAction.Cascade);
            }
        );
        // The primary key is a separate Id, so it is this index that limits an account to one
        // career.
        tables.CreateIndex("IX_Careers_AccountId", "Careers", "AccountId", unique: true);
        tables.CreateIndex("IX_Careers_Runs", "Careers", "Runs");
        tables.CreateTable(
            "Friendships",
            table => new { AccountId = table.Column<long>(), FriendId = table.Column<long>() },
            constraints: table =>
            {
                table.PrimaryKey("PK_Friendships", row => new { row.AccountId, row.FriendId });
                table.ForeignKey("FK_Friendships_Account", row => row.AccountId, "Accounts", "Id", onDelete: ReferentialAction.Cascade);
                // A row goes one way: (1, 2) puts account 2 on the board of account 1, not the
                // reverse. Deleting either account removes it.
                table.ForeignKey("FK_Friendships_Friend", row => row.FriendId, "Accounts", "Id", onDelete: ReferentialAction.Cascade);
            }
        );
    }

    static void CreateEventsAndCampaigns(MigrationBuilder tables)
    {
        tables.CreateTable(
            "EventResults",
            table => new
            {
                AccountId = table.Column<long>(),
                EventId = table.Column<string>(),
                MatchNumber = table.Column<int>(),
                SelectedTeam = table.Column<string>(),
                WinningTeam = table.Column<string>(),
            },
            constraints: table =>
            {
                // A second row for the same account, event and match violates this key, so the
                // first result stands.
                table.PrimaryKey("PK_EventResults", row => new
                {
                    row.AccountId,
                    row.EventId,
                    row.MatchNumber,
                });
                table.ForeignKey("FK_EventResults_Account", row => row.AccountId, "Accounts", "Id", onDelete: ReferentialAction.Cascade);
            }
        );
        // Groups the picks of a match by team across accounts. The primary key can't serve that,
        // as it begins with the account.
        tables.CreateIndex("IX_EventResults_Shares", "EventResults", ["EventId", "MatchNumber", "SelectedTeam"]);
        tables.CreateTable(
            "CampaignCounts",
            table => new
            {
                CampaignId = table.Column<string>(),
                Variation = table.Column<string>(),
                Times = table.Column<long>(),
            },
            constraints: table => table.PrimaryKey("PK_CampaignCounts", row => new { row.CampaignId, row.Variation })
        );
    }

    /// <summary>Makes a key that the database counts up.</summary>
    static OperationBuilder<AddColumnOperation> Counted(OperationBuilder<AddColumnOperation> key) =>
        key.Annotation("Sqlite:Autoincrement", true)
            .Annotation("Npgsql:ValueGenerationStrategy", NpgsqlValueGenerationStrategy.IdentityByDefaultColumn);
}
