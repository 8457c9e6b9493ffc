@echo off
rem Builds Zorvanta and starts it. What follows goes to the game: play --help
cd /d "%~dp0"
dotnet build src\Desktop -c Release -v q -nologo -clp:ErrorsOnly || exit /b 1
dotnet src\Desktop\bin\Release\net10.0\Zorvanta.dll %*
