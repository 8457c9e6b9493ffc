/*
 * Adds the time of the last push to accounts and creates a table of ended sessions; its migration
 * id sorts after that of FirstTables, so Accounts already exists when EF Core runs it.
 */
using Microsoft.EntityFrameworkCore.Infrastructure;
using Microsoft.EntityFrameworkCore.Migrations;

namespace Zorvanta.Server.Storage.Migrations;

/// <summary>Sessions that were ended, and when an account has pushed its totals.</summary>
[DbContext(typeof(GameDatabase))]
[Migration("20261227000000_Sessions")]
sealed class EndedSessionsTable : Migration
{
    protected override void Up(MigrationBuilder tables)
    {
        // Accounts stored earlier need a value in a column that can't be null, so they get 0.
        tables.AddColumn<long>("PushedAt", "Accounts", defaultValue: 0L);
        tables.CreateTable(
            "EndedSessions",
            static table => new { Id = table.Column<string>(), ForgetAfter = table.Column<long>() },
            constraints: static table => table.PrimaryKey("PK_EndedSessions", static row => row.Id)
        );
    }
}
