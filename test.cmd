@echo off
rem Builds Zorvanta and proves it: all tests, one of them in a real window.
cd /d "%~dp0"
dotnet build Zorvanta.slnx -c Release -v q -nologo -clp:ErrorsOnly || exit /b 1
dotnet test Zorvanta.slnx -c Release --no-build -nologo %*
